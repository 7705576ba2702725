/*
 * Declares the gadgets' side of the skill lookups. The base supplies everything about a single
 * skill except the query for its owner that must succeed.
 */
#pragma once

#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/config/skills/SkillConfigurationBase.h"

namespace rooftop {

class GadgetSkillConfiguration final : public SkillConfigurationBase<IGadgetSkillConfiguration>
{
public:
	explicit GadgetSkillConfiguration(IGameConfigProvider& provider);

	GadgetId GetOwnerId(SkillId skillId) const override;
	const List<SkillId>& GetAllSkills(GadgetId ownerId) const override;
};

} // namespace rooftop

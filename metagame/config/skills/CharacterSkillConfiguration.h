/*
 * Declares the heroes' side of the skill lookups. Levels, texts and icons come from the shared
 * base, so only the queries that start from or lead to a hero are declared here.
 */
#pragma once

#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/SkillConfigurationBase.h"

namespace rooftop {

class CharacterSkillConfiguration final : public SkillConfigurationBase<ICharacterSkillConfiguration>
{
public:
	explicit CharacterSkillConfiguration(IGameConfigProvider& provider);

	CharacterId GetOwnerId(SkillId skillId) const override;
	const List<SkillId>& GetAllSkills(CharacterId ownerId) const override;
	const List<SkillId>& GetAllUltimates(CharacterId ownerId) const override;
};

} // namespace rooftop

/*
 * Binds the shared skill service to heroes: the constructor passes everything on to the base and
 * names SpentOnSkill as the call that reports paid skills.
 */
#pragma once

#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/ICharacterSkillTreeModel.h"
#include "metagame/rules/skills/SkillServiceBase.h"

namespace rooftop {

class CharacterSkillService final : public SkillServiceBase<ICharacterSkillService>
{
public:
	// Configuration and trees are taken by their character types, so that those of gadgets can't
	// be passed by mistake.
	CharacterSkillService(IGameStateStorage& storage, IPriceModel& prices, IContentService& contents,
		ICashFlowAnalyticSender& cashFlow, const ISkillProvider& skills, const ISkillSetProvider& skillSet,
		const ICharacterSkillConfiguration& configuration, const ICharacterSkillTreeModel& trees)
		: SkillServiceBase(storage, prices, contents, cashFlow, &ICashFlowAnalyticSender::SpentOnSkill, skills,
			  skillSet, configuration, trees) {}
};

} // namespace rooftop

/*
 * Binds the shared skill service to gadgets: the constructor passes everything on to the base and
 * names SpentOnGadget as the call that reports paid skills.
 */
#pragma once

#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/skills/IGadgetSkillService.h"
#include "metagame/rules/skills/IGadgetSkillTreeModel.h"
#include "metagame/rules/skills/SkillServiceBase.h"

namespace rooftop {

class GadgetSkillService final : public SkillServiceBase<IGadgetSkillService>
{
public:
	// The reporting call is a pointer to member, which the base applies to the cashFlow object
	// given here.
	GadgetSkillService(IGameStateStorage& storage, IPriceModel& prices, IContentService& contents,
		ICashFlowAnalyticSender& cashFlow, const ISkillProvider& skills, const ISkillSetProvider& skillSet,
		const IGadgetSkillConfiguration& configuration, const IGadgetSkillTreeModel& trees)
		: SkillServiceBase(storage, prices, contents, cashFlow, &ICashFlowAnalyticSender::SpentOnGadget, skills,
			  skillSet, configuration, trees) {}
};

} // namespace rooftop

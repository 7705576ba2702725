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
	GadgetSkillService(IGameStateStorage& storage, IPriceModel& prices, IContentService& contents,
		ICashFlowAnalyticSender& cashFlow, const ISkillProvider& skills, const ISkillSetProvider& skillSet,
		const IGadgetSkillConfiguration& configuration, const IGadgetSkillTreeModel& trees)
		: SkillServiceBase(storage, prices, contents, skills, skillSet, configuration, trees), _cashFlow(cashFlow) {}

protected:
	void SendCashFlowAnalytics(const Skill& skill, std::optional<MissionFamily> missionFamilyCompleted) override
	{
		_cashFlow.SpentOnGadget(skill, missionFamilyCompleted);
	}

private:
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop

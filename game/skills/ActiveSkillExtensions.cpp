#include "game/skills/ActiveSkillExtensions.h"

#include "engine/flow/Waits.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/SkillParameters.h"

namespace rooftop {

Flow<> WaitUntilCompleteSkill(Ref<IActiveSkill> skill)
{
	while (skill && skill->Status() == SkillStatus::Running)
		co_await NextFrame();
}

Flow<bool> UseUntilComplete(Ref<IActiveSkill> skill)
{
	skill->Use(ButtonState::None, {});
	co_await WaitUntilCompleteSkill(skill);
	co_return skill && skill->Status() == SkillStatus::Success;
}

Subscription GiveWay(IActiveSkill& running, IActiveSkill& next)
{
	return next.OnSetStatus().Subscribe([skill = Ref<IActiveSkill>(running)](SkillStatus status) {
		if (status == SkillStatus::Running && skill)
			skill->Interrupt();
	});
}

} // namespace rooftop

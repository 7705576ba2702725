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

} // namespace rooftop

#include "game/skills/ActiveSkillExtensions.h"

#include "engine/flow/Waits.h"
#include "game/skills/IActiveSkill.h"

namespace rooftop {

Flow<> WaitUntilCompleteSkill(Ref<IActiveSkill> skill)
{
	while (skill && skill->Status() == SkillStatus::Running)
		co_await NextFrame();
}

} // namespace rooftop

/*
 * Builds a new SkillSet at each call, over the skill state shared with the current game state.
 */
#include "metagame/rules/skills/SkillSetProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/skills/SkillSet.h"
#include "metagame/state/GameState.h"

namespace rooftop {

SkillSet SkillSetProvider::Get() const
{
	return SkillSet(_storage.Get().SkillSet.Share(), _factory, _cache);
}

} // namespace rooftop

/*
 * Adds the configured skill to the player's active skills and starts it straight away. The
 * function runs inside an ActPhase, so the phase ends as soon as the skill has been started, and
 * clearing the phase doesn't take the skill away.
 */
#include "game/missions/phases/PlayerLaunchSkillPhase.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "game/combat/ICombatManager.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

namespace {

void PlayerLaunchSkillPhase(const PlayerLaunchSkillPhaseConfig& config, const IPlayerProvider& players)
{
	// Asserted before the player is looked up, so a missing Skill shows even when there is no
	// player.
	AssertUtils::NotNull(config.Skill, "Skill");
	if (IUnit* player = players.Player())
	{
		ICombatManager& combat = player->CombatManager();
		// StartSkill needs the active skill that Add returns, not the model in the config.
		IActiveSkill& skill = combat.ActiveSkills().Add(config.Skill);
		combat.SkillTaskManager().StartSkill(skill, ButtonState::None, {});
	}
}

} // namespace

DESCRIBE_DERIVED(PlayerLaunchSkillPhaseConfig, IPhaseConfig, Skill)

std::shared_ptr<IPhase> PlayerLaunchSkillPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<PlayerLaunchSkillPhase>>(*this);
}

} // namespace rooftop

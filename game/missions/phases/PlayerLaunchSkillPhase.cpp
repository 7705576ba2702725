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

class PlayerLaunchSkillPhase final : public FunctionPhase
{
public:
	PlayerLaunchSkillPhase(const PlayerLaunchSkillPhaseConfig& config, const IPlayerProvider& players)
		: FunctionPhase(config), _config(config), _players(players) {}

private:
	Flow<> Play() override
	{
		AssertUtils::NotNull(_config.Skill, "Skill");
		if (IUnit* player = _players.Player())
		{
			ICombatManager& combat = player->CombatManager();
			IActiveSkill& skill = combat.ActiveSkills().Add(_config.Skill);
			combat.SkillTaskManager().StartSkill(skill, ButtonState::None, {});
		}
		co_return;
	}

	const PlayerLaunchSkillPhaseConfig& _config;
	const IPlayerProvider& _players;
};

} // namespace

DESCRIBE_DERIVED(PlayerLaunchSkillPhaseConfig, IPhaseConfig, Skill)

std::shared_ptr<IPhase> PlayerLaunchSkillPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<PlayerLaunchSkillPhase>(*this);
}

} // namespace rooftop

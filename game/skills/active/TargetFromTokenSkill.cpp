/*
 * Chooses whom an enemy's skill goes for: the unit that its controller names, else the player,
 * else the target that the base class holds. The choice is made anew on each request and set right
 * before a use.
 */
#include "game/skills/active/TargetFromTokenSkill.h"

#include "game/enemies/IEnemyController.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

TargetFromTokenSkill::TargetFromTokenSkill(IUnit& unit, const ActiveSkillModel& model,
	const IConfigProviderService& configs, const IPlayerProvider& players)
	: AbstractActiveSkill(unit, model, configs), _players(players)
{
	players.OnSpawnPlayer().Subscribe([this](IUnit& player) {
		// A player who spawns while the skill is idle needs nothing here, since the next use asks
		// again.
		if (IsRunning())
			TryInitTarget(&player);
	}).EndWith(*this);
}

IUnit* TargetFromTokenSkill::TokenTarget() const
{
	const IEnemyController* mind = Unit().EnemyController();
	IUnit* target = mind ? mind->TokenTarget() : nullptr;
	return target ? target : _players.Player();
}

IUnit* TargetFromTokenSkill::Target() const
{
	IUnit* target = TokenTarget();
	return target ? target : AbstractActiveSkill::Target();
}

void TargetFromTokenSkill::OnBeforeUse(ButtonState) { TryInitTarget(TokenTarget()); }

} // namespace rooftop

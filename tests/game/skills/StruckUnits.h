#pragma once

#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

namespace rooftop {

// Units that nobody has told of an enemy, and who of them loses health, hit by hit.
struct StruckUnits : UnitWorld
{
	std::vector<IUnit*> Struck;

	// One who only takes it.
	IUnit& SpawnDummy(const Vector3& place)
	{
		IUnit& dummy = SpawnEnemy("Thug", place);
		dummy.State().InitHealthLimit(10000);
		return dummy;
	}

	static IActiveSkill& Teach(IUnit& unit, std::string_view skill)
	{
		return unit.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(std::string(skill)));
	}

private:
	Subscription _hits = Game.Engine.Services().Signals().Subscribe<SubtractUnitHealthSignal>(
		[this](const SubtractUnitHealthSignal& hit) { Struck.push_back(hit.Unit.Get()); });
};

} // namespace rooftop

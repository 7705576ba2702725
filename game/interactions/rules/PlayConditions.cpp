/*
 * Answers questions about the running scene: the player's active skills, attributes and position,
 * the car he aims at, and the state of a button. Conditions on the player's unit are false while
 * there is no player. Those on skills share FindSkillOfPlayer, where a missing player and a
 * missing skill both end as null, so one test covers both.
 */
#include "engine/assets/ContentRule.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/combat/ICombatManager.h"
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/conditions/ConditionConfigs.h"

#include <algorithm>

// What the player does in the streets.

namespace rooftop {

RULE(IsActiveSkillAvailableConfig, SkillKey, Names("skill"))
RULE(IsActiveSkillRunningConfig, SkillKey, Names("skill"))
RULE(IsActiveSkillUsedConfig, SkillKey, Names("skill"))

static bool HasAnyAttribute(const IUnit& unit, const List<std::string>& attributes)
{
	// One matching name is enough, and an empty list gives false.
	return std::ranges::any_of(
		attributes, [&](const std::string& name) { return unit.State().Attributes().Has(UnitAttribute(name)); });
}

static IActiveSkill* FindSkillOfPlayer(const IPlayerProvider& players, const Text& key)
{
	const IUnit* player = players.Player();
	return player ? player->CombatManager().ActiveSkills().Get(key.View()) : nullptr;
}

static bool IsActiveSkillAvailable(const IsActiveSkillAvailableConfig& asked, const IPlayerProvider& players)
{
	IActiveSkill* skill = FindSkillOfPlayer(players, asked.SkillKey);
	if (!skill || !skill->IsAvailable(skill->Family(), ButtonState::None))
		return false;
	const std::span<const Ref<IUnit>> targets = skill->FoundTargets();
	// The first reference may be dead although the list is not empty. Both cases count as having
	// no target, which is fine only if the record does not require one.
	if (targets.empty() || !targets.front())
		return !asked.IsUnitTargetRequired;
	// A live first target is judged even when none is required: one excluded attribute makes the
	// answer false. Further targets are not looked at.
	return !HasAnyAttribute(*targets.front(), asked.ExcludeUnitAttributes);
}

static bool IsActiveSkillRunning(const IsActiveSkillRunningConfig& asked, const IPlayerProvider& players)
{
	const IActiveSkill* skill = FindSkillOfPlayer(players, asked.SkillKey);
	return skill && skill->Status() == SkillStatus::Running;
}

static bool IsActiveSkillUsed(const IsActiveSkillUsedConfig& asked, const IPlayerProvider& players)
{
	const IActiveSkill* skill = FindSkillOfPlayer(players, asked.SkillKey);
	return skill && skill->IsUsed();
}

static bool PlayerHasAnyAttributeCondition(
	const PlayerHasAnyAttributeConditionConfig& asked, const IPlayerProvider& players)
{
	return players.Player() && HasAnyAttribute(*players.Player(), asked.Attributes);
}

static bool PlayerHasNotAnyAttributeCondition(
	const PlayerHasNotAnyAttributeConditionConfig& asked, const IPlayerProvider& players)
{
	// Not the plain opposite of the condition above, since both are false without a player.
	return players.Player() && !HasAnyAttribute(*players.Player(), asked.Attributes);
}

// Also false in a scene without that point.
static bool IsPlayerInRangeToPointCondition(const IsPlayerInRangeToPointConditionConfig& asked,
	const IPlayerProvider& players, const ISpawnPointsProvider& points)
{
	if (!players.Player())
		return false;
	// Any Exception from this block becomes false, so content can ask about a point without
	// knowing the scene.
	try
	{
		const Vector3 way = points.Get(SpawnPointId(asked.SpawnPointId)).Position() - players.Player()->Body().Position();
		// Squares are compared, which spares a root, and the border counts. For a Distance of 5, a
		// way of (3, 0, 4) has the squared length 25, and 25 <= 25 holds.
		return way.SquaredLength() <= asked.Distance * asked.Distance;
	}
	catch (const Exception&)
	{
		return false;
	}
}

static bool IsCarTargetCondition(
	const IsCarTargetConditionConfig&, const IMissionCarsRepository& cars, const IWebPositionProvider& web)
{
	const Ref<ICar> car = cars.HidingFromChaseCar();
	const IWebHandle* handle = car ? car->Handle() : nullptr;
	// The zip point's own handle may be empty, so it is tested before Get. The pointers are
	// compared, so it must be the very handle of that car.
	return handle && web.HasZipPoint() && web.CurrentZipPoint().Handle
		&& web.CurrentZipPoint().Handle.Get() == handle;
}

// Only the exact state counts: a configuration that names two states at once matches neither.
static bool CheckButtonStateCondition(const CheckButtonStateConfig& asked, IInputManager& input)
{
	const ButtonState state = input.States().GetActionState(asked.InputName.View()).State();
	// The record holds the state as a number, so the enum is turned into a number too; a value
	// that fits no state then simply gives false.
	return static_cast<int>(state) == asked.ButtonState;
}

void AddPlayConditions(Container& container)
{
	// The services of each rule are deduced from its function's parameters, so a new parameter
	// needs no change here.
	AddRules<IsActiveSkillAvailable, IsActiveSkillRunning, IsActiveSkillUsed, PlayerHasAnyAttributeCondition,
		PlayerHasNotAnyAttributeCondition, IsPlayerInRangeToPointCondition, IsCarTargetCondition,
		CheckButtonStateCondition>(container);
}

} // namespace rooftop

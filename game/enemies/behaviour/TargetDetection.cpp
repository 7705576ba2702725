/*
 * Finds out whom an enemy sees or hears, and chooses whom he would best attack. `DetectTarget`
 * first scores the units he already knows and may choose one, then looks for others if it is time
 * for that. A unit found now is therefore chosen in a later call at the earliest. `NotifyAllies`
 * hands his list to allies nearby, who choose for themselves. The results lie in
 * `EnemyBehaviourStateData`, where the conditions of `EnemyBehaviour` read them.
 */
#include "game/enemies/behaviour/TargetDetection.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/series/SeriesSystem.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

namespace {

// Height of the eyes above the position of the body, in metres.
constexpr Vector3 Eyes{0, 1.5f, 0};

float SquaredDistance(const IUnit& unit, const IUnit& other)
{
	return (other.Body().Position() - unit.Body().Position()).SquaredLength();
}

// --- Sight

bool IsPartOf(const SceneObject* object, const SceneObject& whole)
{
	// Climbs from the object to its parents, since a line may hit a collider deep in the target's
	// hierarchy. The object itself counts as a part.
	for (; object; object = object->Parent())
		if (object == &whole)
			return true;
	return false;
}

bool IsInClearSight(const Vector3& eyes, const Vector3& place, const IUnit& target, LayerMask ignored)
{
	const auto obstacle = Physics::Current().CastLine(eyes, place, {~ignored, false});
	// What the line hits first may be the target's own body, and that doesn't hide him.
	return !obstacle || IsPartOf(&obstacle->Collider->Object(), target.Body().Transform());
}

bool IsInView(const IUnitBody& body, const IUnit& target, const EnemyBehaviourConfiguration& configuration)
{
	const Vector3 way = target.Body().Position() - body.Position();
	// The distance ignores height, but the angle doesn't. A field of view of 80 degrees reaches 40
	// to each side, so a target at 45 is out of view however near he is.
	return Vector2Utility::ToHorizontalVector2(way).Length() < configuration.DetectionDistance
		&& Angle(way, body.Forward()) < configuration.FieldOfView / 2;
}

bool IsTargetDetected(const EnemyController& enemy, const IUnit& target, float hearingRadius)
{
	return IsValidTargetState(target)
		&& (SquaredDistance(enemy.Unit(), target) <= hearingRadius * hearingRadius || IsWithinSight(enemy, target));
}

// --- Choice

// Seconds until the unit has run to the target and struck.
float GetAttackEffort(const IUnit& unit, const SkillsSeries& series, const IUnit& target)
{
	// The far end of the skill's range is enough to strike. With a range of 1 to 2, a gap of 10
	// and a speed of 4 he runs 8 metres, which adds 2 seconds to `AttackTime`. Who is in range
	// already adds nothing, so the effort doesn't fall below `AttackTime`.
	const float range = Vector2Utility::Max(series.Config.Skills[0].UseSkillDistance);
	const float way = DistanceBetweenColliders(unit, target) - range;
	const bool isRun = unit.Movement().Settings().Stats.RunByDefaultAtSkill;
	return SeriesSystem::AttackTime + (way > 0 ? way / unit.Movement().GetSpeed(isRun) : 0);
}

float GetAttackScore(const IUnit& unit, const SkillsSeries& series, const IUnit& target)
{
	if (IsDead(target))
		return 0;
	// Impact for each second of effort: with an attractiveness of 2 and an impact of 30, an effort
	// of 3 gives 20 and one of 6 gives 10. So of two equal targets the quicker one to reach wins.
	return target.State().AttractivenessAsTarget() * series.AttackImpact / GetAttackEffort(unit, series, target);
}

void CalculateTargetsAttackScore(EnemyController& enemy, bool changeTargets)
{
	EnemyBehaviourStateData& data = enemy.Data();
	if (data.Target)
		data.LastTargetPosition = data.Target->Body().Position();
	// Units that are gone or inactive must go first, because the loop below dereferences every
	// entry.
	std::erase_if(data.TargetsAround, [](const auto& known) { return !known.Unit || !known.Unit->IsActive(); });
	const SkillsSeries* series = enemy.Series().TryGetAvailableSeries();
	// Without a series to attack with there is nothing to score by, so the old scores and the old
	// target stay.
	if (!series)
		return;
	Ref<IUnit> best;
	// Below the 0 of a dead unit, so that one can still be chosen if nobody better is known. Of
	// equal scores the first in the list wins.
	float highest = -1;
	for (auto& known : data.TargetsAround)
	{
		known.AttackScore = GetAttackScore(enemy.Unit(), *series, *known.Unit);
		if (known.AttackScore > highest)
		{
			highest = known.AttackScore;
			best = known.Unit;
		}
	}
	if (!changeTargets)
		return;
	// Only a change from a target he had counts, not his first choice. The flag leads him into
	// `_targetChanged`.
	if (data.Target.IsSet() && data.Target != best)
		data.IsTargetChanged = true;
	// With an empty list `best` is null, and he has no target any more.
	data.Target = best;
	data.IsTargetLost = false;
}

} // namespace

bool IsValidTargetState(const IUnit& target)
{
	static const std::array hidden = {UnitAttribute::CinematicPlaying, UnitAttribute::JustSpawned};
	return !target.State().Attributes().HasAny(hidden);
}

bool IsWithinSight(const EnemyController& enemy, const IUnit& target)
{
	const EnemyBehaviourConfiguration& configuration = enemy.Configuration();
	const IUnitBody& body = enemy.Unit().Body();
	if (!IsInView(body, target, configuration))
		return false;
	const Vector3 eyes = body.Position() + Eyes;
	// One hidden bone is enough to hide the target. A skin without the bone is tested at the
	// centre of its collider, and with no bones listed the view alone decides.
	return std::ranges::all_of(configuration.DetectionBones, [&](HumanBone bone) {
		const SceneObject* seen = target.Skin().GetBone(bone);
		const Vector3 place = seen ? seen->Position() : target.Body().ColliderCenter();
		return IsInClearSight(eyes, place, target, configuration.IgnoreLayersToDetectPlayerBones);
	});
}

void DetectTarget(EnemyController& enemy, Attention attention, bool changeTargets)
{
	CalculateTargetsAttackScore(enemy, changeTargets);
	EnemyBehaviourStateData& data = enemy.Data();
	const EnemyBehaviourConfiguration& configuration = enemy.Configuration();
	const double now = GameTime();
	// Who has no target and hasn't lost one looks around at each call. Otherwise the delay counts:
	// after a search at 10 with a delay of 1, the next comes at 11.
	const bool isSearching = !data.IsTargetFound() && !data.IsTargetLost;
	if (!data.IsInitialized || (!isSearching && now < data.LastTargetDetectTime + configuration.DetectPlayerDelay))
		return;
	data.LastTargetDetectTime = now;
	const float hearingRadius =
		attention == Attention::Fighting ? configuration.MaxDetectRadius : configuration.MinDetectRadius;
	const std::span<const Ref<IUnit>> others = enemy.Unit().CombatManager().EnemyAround();
	// Who is no longer seen or heard is forgotten at once, and with the last of them the target
	// goes too.
	for (const Ref<IUnit>& unit : others)
		if (unit && IsTargetDetected(enemy, *unit, hearingRadius))
			data.AddTarget(*unit);
		else if (unit)
			data.RemoveTarget(*unit);
	// Runs backwards, because a removal only moves the entries behind it, which were visited
	// already. The reference is copied, since its entry is erased during the call.
	for (std::size_t i = data.TargetsAround.size(); i-- > 0;)
		if (const Ref<IUnit> known = data.TargetsAround[i].Unit; std::ranges::find(others, known) == others.end())
			data.RemoveTarget(*known); // this unit can't be attacked any more
	data.IsTargetLost = !data.IsTargetFound();
}

void NotifyAllies(const EnemyController& enemy)
{
	const float radius = enemy.Configuration().NotifyAlliesDistance;
	// A radius of 0 turns this off, and who has no target himself tells nobody.
	if (radius <= 0 || !enemy.Data().IsTargetFound())
		return;
	for (const Ref<IUnit>& ally : enemy.Unit().CombatManager().Allies())
	{
		const bool isNear = ally && ally.Get() != &enemy.Unit() && SquaredDistance(enemy.Unit(), *ally) <= radius * radius;
		// Allies without a mind of this type, such as units that are no enemies, give null here
		// and are passed over.
		auto* other = isNear ? dynamic_cast<EnemyController*>(ally->EnemyController()) : nullptr;
		if (!other)
			continue;
		// The ally gets all known units, not only the chosen one, and `AddTarget` skips those he
		// knows. His own next search removes them again if he can't see or hear them himself.
		for (const auto& known : enemy.Data().TargetsAround)
			if (known.Unit)
				other->Data().AddTarget(*known.Unit);
	}
}

} // namespace rooftop

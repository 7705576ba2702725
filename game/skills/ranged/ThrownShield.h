#pragma once

#include "base/events/Subscription.h"
#include "base/maths/Vector2.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/steps/ShownEffect.h"

#include <optional>

namespace rooftop {

class IPlayerProvider;

// What the skills that throw a shield have in common.
struct ThrowShieldSkillModel : ActiveSkillModel
{
	std::string ShieldBonePath = "Root/Pelvis/Spine_01/Spine_02/Chest_M/Scapula_L/Shoulder_L/Elbow_L/ShieldBone"; // where it starts
	std::string ShieldPath = "Shield_R";  // the shield on the unit's arm, hidden meanwhile
	rooftop::SkinnedPoolableElementPreset SkinnedPoolableElementPreset; // the shield that flies
	float ShieldSpeed = 0;                // metres a second
	float LongAttackCheckTime = 0.2f;     // seconds for which whoever was just hit is spared
	float LookAtAngle = 60;               // degrees; the unit turns to whoever stands no farther aside
	std::string ShieldMoveAnimationEvent = "shieldStartMove"; // sent when the shield leaves the hand
	rooftop::AnimatorTriggerInfo AnimatorTriggerInfo;
	std::shared_ptr<const EffectPreset> TrailEffectPreset;
	DamageObject Damage;

	void Check() const;

	DESCRIBED(ThrowShieldSkillModel)
};

// A shield on its way. It lies in a pool beside a `SimplePoolableElement`, and goes back there at the latest when nobody is left
// to catch it.
class ThrownShield final : public Component
{
public:
	void Construct(const IPlayerProvider& players) { _players = &players; }

	// Throws a shield from the unit's arm. Null if the unit carries none, or if no pool has one.
	static ThrownShield* Throw(IUnit& unit, const ThrowShieldSkillModel& model);

	// Ends at the target, or where that was last.
	Flow<> FlyTo(TargetPositionProvider target, float speed);
	Flow<> FlyToHand(float speed);

	struct Flight
	{
		TargetPositionProvider Target;
		float Speed = 0;
		std::optional<Vector2> Curve; // how far it swings out ahead, and then to the target's side
		std::shared_ptr<const DamageObject> Hit;
		float SparedFor = 0;          // seconds in which nobody is hit twice
	};

	// Flies to the target, back, and into its pool, and hits everybody on the way. After the skill's end it has three seconds.
	// If the player changes heroes, it hurts nobody any more, and the new one catches it. The task is pending as long as it flies.
	Task<> FlyThereAndBack(IActiveSkill& skill, Flight flight);

	void Return();

	void Update() override;

	DESCRIBED(ThrownShield)

private:
	SceneObject* Hand() const;
	Flow<> Fly(Flight flight);
	Flow<> FlyInCurveTo(TargetPositionProvider target, Vector2 curve);
	Flow<> GiveUp();
	bool GetCloserTo(const Vector3& goal, float speed);

	const IPlayerProvider* _players = nullptr;
	Ref<IUnit> _catcher;
	Ref<SceneObject> _carried;
	ShownEffect _trail;
	float _speed = 0;
	float _size = 0;
	Subscription _nextHero, _throwEnd;
};

// Degrees from where the unit looks; above 0 to its right.
float GetAngleTo(const IUnit& unit, const Vector3& point);

} // namespace rooftop

#pragma once

#include "base/maths/Curve.h"
#include "engine/flow/Flows.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// How the combo ends early when its target dies. Content names the two animations crosswise.
struct ContinueAirLauncherHit
{
	int AttackIndex = 0;    // the hit by which he must have died
	int HitIndex = 0;       // how he hits the ground: the last hit's `KnockDownAnimationIndex`
	int KnockDownIndex = 0; // how he flies down: the last hit's `HitAnimationIndex`

	DESCRIBED(ContinueAirLauncherHit)
};

// Jumps up beside somebody who is in the air, keeps him there for as long as the player taps, and slams him down. Times are
// seconds, heights metres.
struct AirLauncherAttackSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo JumpPrepareAnimation; // with `JumpAnimation` less than a second, or the target falls
	AnimatorTriggerInfo JumpAnimation;
	Curve JumpCurve = Curve::Steady(); // how much of the way up is done
	float DistanceBetweenUnits = 0;    // metres; never less than both radii
	List<AnimatorTriggerInfo> AttackAnimations = Empty;
	List<AnimatorTriggerInfo> LandAnimations = Empty; // chosen by how many attacks were made
	ComboModel AttackCombo;
	List<int> AvailableForContinueAttackIndexes = {0, 1, 2, 4}; // hits during which a tap asks for the next one
	List<ContinueAirLauncherHit> HitsForExit = Empty;           // the last entry is for the combo's last hit

	// If no floor is near, the hero hovers, sinks and falls.
	float MinHoverHeight = 0.5f; // metres from the middle of his body down to a floor that is near
	float HoverTime = 1;
	float HoverHeight = 0.3f;
	Curve HoverCurve = Curve::Steady();
	Curve HoverAnimationsSlowDownCurve; // the animations' speed over `HoverTime`
	float AnimationsSlowDownFactor = 1; // multiplies that speed
	float DelayBeforeFalling = 0.2f;    // the part of `HoverTime` after which he falls
	std::string FallingStateKey = "FallingState";
	std::string BeginFallTrigger = "Fall";
	int BeginFallId = 1;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AirLauncherAttackSkillModel)
};

class AirLauncherAttackSkill final : public AbstractActiveSkill
{
public:
	AirLauncherAttackSkill(IUnit& unit, const AirLauncherAttackSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsUsed() const override { return _isFinalAttack; }
	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;
	void TargetUnitDead() override;

	void HoldTarget() const;
	Flow<> JumpToTarget();
	Flow<> Rise(float duration);
	Flow<> PinTarget();
	void PlaceTarget() const;
	float PairDistance() const;

	Flow<> PlayAttacks();
	bool HasNextAttacks() const;
	bool IsTargetDead() const; // true as well if the target is gone
	void SendCurrentHit();
	const ContinueAirLauncherHit* FindExit(int hit) const;
	void MakeSlam(DamageObject& hit, const ContinueAirLauncherHit& exit);

	bool IsFloorNear() const;
	Flow<> Land();
	Flow<> Hover();

	const AirLauncherAttackSkillModel& _model;
	Ref<IUnit> _selectedTarget;
	int _currentAttackIndex = 0;  // the index of the next hit
	int _nextAnimationIndex = 0;
	bool _continueAttack = false; // the player wants the next one
	bool _isFinalized = false;    // only the last attack is left
	bool _isFinalAttack = false;  // the last hit was dealt
	rooftop::Flows _bounds{*this};         // keep the two together
	rooftop::Flows _fall{*this};           // lets the target fall if no last hit threw him down, also after the skill
};

} // namespace rooftop

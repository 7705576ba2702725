#pragma once

#include "base/maths/Curve.h"
#include "engine/flow/Flows.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Ends the combo early, at somebody who has died of it.
struct ContinueAirLauncherHit
{
	int AttackIndex = 0;    // by this hit
	int HitIndex = 0;       // in place of the knockdown's animation
	int KnockDownIndex = 0; // in place of the hit's

	DESCRIBED(ContinueAirLauncherHit)
};

// Jumps up beside somebody who is in the air, keeps him there for as long as the player taps, and slams him down. Times are
// seconds, heights metres.
struct AirLauncherAttackSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo JumpPrepareAnimation; // with the next one it takes less than a second, or he falls before that
	AnimatorTriggerInfo JumpAnimation;
	Curve JumpCurve = Curve::Steady(); // how much of the way up is done
	float DistanceBetweenUnits = 0;    // at least both radii
	List<AnimatorTriggerInfo> AttackAnimations = Empty;
	List<AnimatorTriggerInfo> LandAnimations = Empty; // by the number of attacks
	ComboModel AttackCombo;
	List<int> AvailableForContinueAttackIndexes = {0, 1, 2, 4}; // hits during which a tap asks for the next one
	List<ContinueAirLauncherHit> HitsForExit = Empty;           // the last one is for the last hit

	// Where the floor isn't so near he hovers, sinks and falls.
	float MinHoverHeight = 0.5f; // below the middle of his body
	float HoverTime = 1;
	float HoverHeight = 0.3f;
	Curve HoverCurve = Curve::Steady();
	Curve HoverAnimationsSlowDownCurve; // the animations' speed over that time
	float AnimationsSlowDownFactor = 1; // and a factor on it
	float DelayBeforeFalling = 0.2f;    // a part of that time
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
	bool IsTargetDead() const; // or gone
	void SendCurrentHit();
	const ContinueAirLauncherHit* FindExit(int hit) const;
	void MakeSlam(DamageObject& hit, const ContinueAirLauncherHit& exit);

	bool IsFloorNear() const;
	Flow<> Land();
	Flow<> Hover();

	const AirLauncherAttackSkillModel& _model;
	Ref<IUnit> _selectedTarget;
	int _currentAttackIndex = 0;  // the next hit
	int _nextAnimationIndex = 0;
	bool _continueAttack = false; // the player wants the next one
	bool _isFinalized = false;    // only the last one is left
	bool _isFinalAttack = false;  // the slam was dealt
	rooftop::Flows _bounds{*this};         // keep the two together
	rooftop::Flows _fall{*this};           // of whom no last blow threw down; goes on behind the skill
};

} // namespace rooftop

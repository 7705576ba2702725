#pragma once

#include "game/combat/DamageObject.h"
#include "game/movement/ButtonState.h"
#include "game/skills/SkillModel.h"
#include "game/skills/gadgets/GadgetSkill.h"
#include "game/skills/models/UnitEffectSpawnAnchor.h"
#include "game/units/AnimatorEventName.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// A web that is shot when the animation says so.
struct SingleWebShootData
{
	AnimatorEventName EventName;
	UnitEffectSpawnAnchor SpawnAnchor;
	SoundKey SpawnSound;
	PoolableElementId MuzzleFlashNameId; // for guns in the hand; webs have no flash
	PoolableElementId ProjectileKeyId;
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0; // how quickly it turns after its target
	DamageObject Damage;

	DESCRIBED(SingleWebShootData)
};

// Wraps enemies in web, a charge each. With its last upgrade a held button shoots all charges, at one after another.
struct WebShotSkillModel final : ActiveSkillModel
{
	float ShootAnimationDurationScale = 0.8f; // how much of the animation the skill waits for
	ButtonState ShootAllChargesButton = ButtonState::Hold;
	AnimatorTriggerInfo ShootAnimation;
	AnimatorTriggerInfo TakeAllAnimation;
	AnimatorEventName TakeAllShootEvent;                             // fires the first of `ShootsWeb`
	List<UnitAttribute> ShootAllProjectileExcludeAttributes = Empty; // whom webs pass through when all are shot at once
	List<SingleWebShootData> ShootsWeb = Empty;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebShotSkillModel)
};

class WebShotSkill final : public GadgetSkill
{
public:
	WebShotSkill(IUnit& unit, const WebShotSkillModel& model, const IConfigProviderService& configs);

	float ChargeCooldown() const override;
	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool TryContinue(ButtonState button) override;

private:
	enum class Request { None, One, All };

	void OnBeforeUse(ButtonState button) override { _current = Requested(button); }
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void TakeCharge() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Request Requested(ButtonState button) const;
	bool IsAllowed(ButtonState button) const;
	bool BeginNext();
	void TurnToSelected() const;
	Flow<> ShootOne();
	Flow<> ShootAll();
	void Fire(const SingleWebShootData& web, const IUnit* target);

	IUnit* SelectedTarget() const; // the best target who isn't wrapped in web yet, or else the best one
	std::vector<Ref<IUnit>> NotStunnedTargets() const;

	const WebShotSkillModel& _model;
	Request _current = Request::None;
	Request _next = Request::None; // what the player asked for during the shot
	bool _wasButtonPress = false;  // whether the button was pressed since the skill began
	int _shootAllChargesIndex = 0;
	std::vector<Ref<IUnit>> _shootAllChargesTargets;
};

} // namespace rooftop

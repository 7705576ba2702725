#pragma once

#include "base/maths/Vector2.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/DashConfig.h"
#include "game/skills/throws/ThrownThings.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

// Picks something up with one hand, dashing there if it is far, and hurls it at an enemy.
struct VaruThrowSkillModel : ActiveSkillModel
{
	AnimatorTriggerInfo EquipAnimation;
	AnimatorEventName EquipEventName; // sent when the thing is in his hand
	AnimatorTriggerInfo ThrowAnimation;
	AnimatorEventName ThrowEventName; // sent when the thing leaves his hand
	DamageObject SentDamage;
	DamageObject SplashDamage;
	float SplashRadius = 0;
	Vector2 MinMaxDistance;     // from which he picks it up
	Owned<rooftop::DashConfig> DashConfig;
	float DashMaxDistance = 0;  // with a dash

	float AttackImpact() const override { return SentDamage.Damage + SplashDamage.Damage; }

	DESCRIBED(VaruThrowSkillModel)
};

// Throws one enemy at another.
struct VaruThrowEnemySkillModel final : VaruThrowSkillModel
{
	AnimatorTriggerInfo EnemyPickUpAnimation;
	AnimatorTriggerInfo EnemyFallAnimation;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VaruThrowEnemySkillModel)
};

// Throws a barrel or the like. It bursts in any case, even if the skill is interrupted.
struct VaruThrowObjectSkillModel final : VaruThrowSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VaruThrowObjectSkillModel)
};

class VaruThrowSkill : public AbstractActiveSkill
{
protected:
	VaruThrowSkill(IUnit& unit, const VaruThrowSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override;

	// Chooses what to throw, and at whom. False if one of them is missing.
	virtual bool Choose() = 0;
	virtual SceneObject* ThrowingObject() const = 0;

	virtual void Begin() {}    // before he turns to it
	virtual void TakeHold() {} // when he has reached it
	virtual void PutIntoHand(const SceneObject& hand) = 0;
	virtual void LeaveHand() {}
	virtual void Arrive() = 0; // the thing reaches its target and hits

	Vector2 Reach() const;

	UnitChanges _held;
	Ref<IUnit> _target;

private:
	Flow<> Carry();

	const VaruThrowSkillModel& _model;
	bool _isInHand = false;
	ThrowTrail _trail;
};

class VaruThrowEnemySkill final : public VaruThrowSkill
{
public:
	VaruThrowEnemySkill(IUnit& unit, const VaruThrowEnemySkillModel& model, const IConfigProviderService& configs)
		: VaruThrowSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	bool Choose() override;
	SceneObject* ThrowingObject() const override;
	void Begin() override;
	void TakeHold() override;
	void PutIntoHand(const SceneObject& hand) override;
	void LeaveHand() override;
	void Arrive() override;
	void OnInterrupt() override;

	void Freeze(const IUnit& unit) const;

	const VaruThrowEnemySkillModel& _model;
	Ref<IUnit> _throwableUnit;
	bool _isHeld = false;
};

class VaruThrowObjectSkill final : public VaruThrowSkill
{
public:
	VaruThrowObjectSkill(IUnit& unit, const VaruThrowObjectSkillModel& model, const IConfigProviderService& configs)
		: VaruThrowSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	bool Choose() override;
	SceneObject* ThrowingObject() const override;
	void TakeHold() override;
	void PutIntoHand(const SceneObject& hand) override;
	void Arrive() override { Explode(true); }
	void OnInterrupt() override { Explode(false); }

	void Explode(bool reachedTarget);

	const VaruThrowObjectSkillModel& _model;
	Ref<ThrowableEnvironment> _environment;
};

} // namespace rooftop

#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

class LongAttackController;

// A plain combo at whoever stands in front, mostly an enemy's. Heroes go on as long as their player wants, the others to the end.
struct AttackSkillModel : ActiveSkillModel
{
	ComboModel Combo;
	bool ContinueFirstAttack = false; // the second attack follows by itself
	float FinalAttackDuration = 0;    // seconds that the skill goes on after a kill

	float AttackImpact() const override { return Combo.Damage(); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AttackSkillModel)
};

// What all plain combos do: they turn to the nearest enemy, show that they strike, and hit what stands before them.
class AttackSkill : public AbstractActiveSkill
{
public:
	Vector2 UsageRange() const override { return _model.Combo.OptimalUsageDistance; }

protected:
	AttackSkill(IUnit& unit, const AttackSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	void OnUse(ButtonState button) override;

	Flow<> PlayAttack(AnimatorTriggerInfo attack);

	// Deals a hit, and returns whom it met. The last hit of a combo also throws down whoever dies of it.
	std::vector<Ref<IUnit>> Hit(const DamageObject& hit, bool isLast);
	std::shared_ptr<DamageObject> Prepare(const DamageObject& hit, bool isLast);

	std::string DescribeMissingAttack() const;

	const AttackSkillModel& _model;
	int _dealtHits = 0;
	bool _isDamageSent = false;
};

// Each attack has an animation of its own. If somebody dies of one, the attack that throws him down follows at once.
class ActiveAttackSkill : public AttackSkill
{
public:
	ActiveAttackSkill(IUnit& unit, const AttackSkillModel& model, const IConfigProviderService& configs)
		: AttackSkill(unit, model, configs) {}

	bool TryContinue(ButtonState button) override;

protected:
	virtual bool ContinuesByItself() const { return false; }

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;
	void TargetUnitDead() override;

	Flow<> WaitForHit() const;
	Flow<> FinishOff();
	Flow<> EndAfterKill() const;
	void StrikeAhead();
	void CheckIsDamageSent(std::span<const Ref<IUnit>> hitUnits);
	void StartLongAttack();
	void StopLongAttack();

	const List<DamageObject>& Attacks() const { return _model.Combo.Attacks; }
	bool IsAttackPrepared() const { return !_finalAttack && _currentAttack < Attacks().Count(); }

	int _currentAttack = 0;
	bool _continueAttack = false;
	const DamageObject* _finalAttack = nullptr; // for a target that died before the last attack
	Ref<LongAttackController> _longAttack;
	Subscription _longHits;
};

// An enemy's combo: it goes on to its end, against somebody who stands on the ground.
class BotActiveAttackSkill final : public ActiveAttackSkill
{
public:
	using ActiveAttackSkill::ActiveAttackSkill;

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	bool ContinuesByItself() const override { return true; }
};

// An enemy's combo whose hits all belong to one animation.
class BotSingleComboAttackSkill final : public AttackSkill
{
public:
	BotSingleComboAttackSkill(IUnit& unit, const AttackSkillModel& model, const IConfigProviderService& configs)
		: AttackSkill(unit, model, configs) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
};

} // namespace rooftop

#pragma once

#include "game/skills/SearchUnitConfig.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"
#include "game/skills/search/VolumeScanner.h"

namespace rooftop {

class IInputManager;

// The hero's usual blows, with dashes and finishers: one after another for as long as the player taps.
struct ComboAttackSkillModel : ActiveSkillModel
{
	bool AutoRunToTarget = false;  // with the stick at rest he runs to who is too far for a dash
	float MeleeAttackDistance = 0; // metres between the two bodies within which he begins at once
	List<ComboModel> ComboConfigs = Empty; // one of them at random
	List<DashConfig> DashConfigs = Empty;  // one at random, to whomever `DashRunCondition` finds
	SearchUnitConfig DashRunCondition;
	List<std::shared_ptr<const ActiveSkillModel>> FinisherSkillModels = Empty; // replace the combo's last blow

	static constexpr std::string_view FinisherFamily = "ComboFinisher"; // no button starts these

	void Check() const; // throws if there is no combo
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ComboAttackSkillModel)
};

class ComboAttackSkill final : public AbstractActiveSkill
{
public:
	ComboAttackSkill(IUnit& unit, const ComboAttackSkillModel& model, const IConfigProviderService& configs,
		const IInputManager& inputManager);

	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool TryContinue(ButtonState button) override;
	std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage) override; // marks it as a `BaseAttack`

private:
	// How far a combo has come. Whoever dies of it is thrown down by the next blow that can do so, which is then the last.
	struct ComboState
	{
		const ComboModel* Combo = nullptr;
		Ref<IUnit> ClosestTarget; // the enemy whom the combo is for, if any
		bool IsFinalAttackRequested = false;
		int TotalAttacks = 0;
		int CurrentAttack = 0;

		bool IsComboFinished() const { return CurrentAttack >= TotalAttacks; }
		bool IsLastAttack() const { return CurrentAttack + 1 == TotalAttacks; }
		bool CanAttackTarget() const;
		void PrepareNextAttack(const IUnit& attacker);
	};

	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _mainDamage = _sideDamage = nullptr; }
	void AnimatorEventsListener(std::string_view event) override;

	bool CanDash();
	Flow<> DashToTarget();
	Flow<bool> RunToTarget();
	Flow<> PlayBlows();
	Flow<> PlayBlow();
	void PrepareDamage();
	bool IsStickAtRest() const;

	std::vector<IActiveSkill*> FindFinishers();
	void UseFinisher(std::span<IActiveSkill* const> finishers);
	void ForgetFinisher();

	const ComboAttackSkillModel& _model;
	const IInputManager& _inputManager;
	const std::unique_ptr<IVolumeScanner> _dashTargets;

	ComboState _state;
	ButtonState _lastButton = ButtonState::None;
	bool _continueAttack = false;
	std::shared_ptr<const DamageObject> _mainDamage; // of the blow that is about to land
	std::shared_ptr<const DamageObject> _sideDamage; // the same blow's, for those beside the target

	Ref<IActiveSkill> _finisher; // null unless a finisher runs
	std::shared_ptr<const ActiveSkillModel> _finisherModel;
	Subscription _finisherEnd;
};

} // namespace rooftop

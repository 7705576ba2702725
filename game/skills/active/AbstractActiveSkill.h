#pragma once

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/active/SkillStateMachine.h"
#include "game/units/DecoratedStats.h"
#include "game/units/UnitChanges.h"

#include <functional>
#include <optional>
#include <vector>

namespace rooftop {

class IConfigProviderService;
class ISkillTarget;
class UnitSearcher;
struct ActiveSkillModel;
struct AnimatorTriggerInfo;

// The base of every active skill. It decides whether the skill may begin, begins and ends it whatever happens, and counts
// its charges. What is left for a skill is the move, told step by step:
//
//     class BodySlam : public AbstractActiveSkill
//     {
//     public:
//         BodySlam(IUnit& unit, const BodySlamModel& model, const IConfigProviderService& configs)
//             : AbstractActiveSkill(unit, model, configs), _model(model) {}
//
//     private:
//         Flow<> SkillSequence() override
//         {
//             _changes.Apply(Unit(), UnitAttribute::InAir);
//             co_await Play<TurnToTarget>(Target());
//             co_await StartTrigger(_model.Jump);
//             co_await Strike(FoundTargets(), _model.Hit);
//             co_await Seconds(_model.Recovery);
//         }
//
//         const BodySlamModel& _model;
//     };
class AbstractActiveSkill : public IActiveSkill
{
public:
	~AbstractActiveSkill() override;

	std::string_view Key() const override;
	std::string_view Family() const override;
	std::string_view TypeName() const override;
	IUnit& Owner() const override { return _unit; }
	bool IsEnabled() const override { return _isEnabled; }
	void SetEnabled(bool isEnabled) override { _isEnabled = isEnabled; }

	SkillStatus Status() const override { return _status; }
	const Event<SkillStatus>& OnSetStatus() const override { return _onSetStatus; }
	bool IsAvailable(std::string_view family, ButtonState button) override;
	void Use(ButtonState button, const SkillParameters& parameters) override;
	void SetParameters(const SkillParameters& parameters) override { InitializeParameters(parameters); }
	bool TryContinue(ButtonState) override { return false; }
	void Interrupt() override;
	bool TryInterrupt(int priority) override;
	void Reset() override;

	ButtonState UseTrigger() const override;
	bool AllowRun() const override;
	bool CanBeInterrupted() const override { return _canBeInterrupted; }
	Vector2 UsageRange() const override;

	int MaxCharges() const override;
	float GetCurrentCharges() const override { return _charges.value_or(static_cast<float>(MaxCharges())); }
	float ChargeCooldown() const override;
	bool TreatChargesAsCooldown() const override;
	bool HaveToSpendSkillEnergy() const override;
	bool IsEnoughSkillEnergy() const override;

	ISkillTarget* SkillTarget() const override { return _skillTarget.get(); }
	std::span<const Ref<IUnit>> FoundTargets() const override { return _foundTargets; }
	IStatsStorage& StatsStorage() override { return _stats; }
	std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage) override;

protected:
	AbstractActiveSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs);

	// --- What a skill says of itself

	// The move. The skill is complete when this ends; one that lasts until it is interrupted ends in
	// `co_await Until([] { return false; });`. An error in it is logged, and the skill is interrupted.
	virtual Flow<> SkillSequence() = 0;

	// Called before the skill begins: the unit still moves as it did.
	virtual void InitializeParameters(const SkillParameters&) {}
	virtual void OnBeforeUse(ButtonState) {}

	// Takes the best of the units found as its target, and starts the sequence. Whoever overrides this does both himself.
	virtual void OnUse(ButtonState);

	// It has ended, in one way or the other, and at last in either. What was changed by `_changes` is taken back by now. The
	// next skill may run already, but its move begins behind this: nothing that is undone here can spoil it.
	virtual void OnSkillComplete() {}
	virtual void OnInterrupt() {}
	virtual void FinalizeSkill() {}

	// Hears what the clips tell meanwhile, by the names in `AnimatorEventsConfig`. Blows are dealt here by `SendDamage`.
	virtual void AnimatorEventsListener(std::string_view) {}
	void UnregisterAnimatorEvents() { _animatorEvents.End(); } // to hear no more events before the skill ends

	// --- What it can do

	IUnit& Unit() const { return _unit; }
	const IConfigProviderService& Configs() const { return _configs; }
	bool IsRunning() const { return _status == SkillStatus::Running; }

	// All that `IsAvailable` asks, except for targets and energy. Skills that need no target only ask this.
	bool CanBegin(std::string_view family, ButtonState button) const;

	void SkillComplete();
	void StartSkillSequence() { RunSkillSequence(SkillSequence()); }
	void RunSkillSequence(Flow<> sequence); // replaces the sequence that runs

	// Runs steps beside the sequence until that ends, such as steering in the air.
	void Meanwhile(Flow<> steps);

	// Steps that others use too; see `SkillStateMachine`.
	template<class State, class... Arguments>
	Flow<> Play(Arguments&&... arguments)
	{
		return _stateMachine.Play<State>(std::forward<Arguments>(arguments)...);
	}
	SkillStateMachine& StateMachine() { return _stateMachine; }

	// The next step: plays an animation and ends with it.
	Flow<> StartTrigger(AnimatorTriggerInfo trigger);

	// Deals the hit to these, or to nobody, which is a miss. It may end this very skill.
	UnlessStopped Strike(std::span<const Ref<IUnit>> targets, const DamageObject& hit);
	UnlessStopped Strike(IUnit& target, const DamageObject& hit);

	// The same as `Strike`, where nothing can be awaited. Everybody within the hit's own `Collider` is struck by
	// `Unit().CombatManager().TrySendDamage(ConstructDamage(hit))`.
	void SendDamage(std::span<const Ref<IUnit>> targets, const DamageObject& hit);
	void SendDamage(IUnit& target, const DamageObject& hit);

	// What the last blow of an attack deals.
	std::shared_ptr<DamageObject> ConstructFinalDamage(const DamageObject& baseDamage);

	// Calls `TargetUnitDead` if one of them has no health left.
	void CheckIsTargetDead(std::span<const Ref<IUnit>> hitUnits);
	virtual void TargetUnitDead() {}

	void PlayHaptic(const DamageObject& damage);

	// --- Targets

	// The unit that the skill aims at. Null if there is none, and as soon as it is gone.
	virtual IUnit* Target() const;
	void TryInitTarget(IUnit* target); // without a unit the skill aims ahead
	void SetSkillTarget(std::unique_ptr<ISkillTarget> target);

	// The best of `FoundTargets`; null if there is none, and as soon as it is gone.
	IUnit* FoundTarget() const;

	// Searches, and answers whether that found enough. The units found are the skill's `FoundTargets`.
	bool TrySearchTargets();
	bool IsTargetCorrect(const IUnit& unit);
	void SetFoundTargets(std::span<const Ref<IUnit>> targets) { _foundTargets.assign(targets.begin(), targets.end()); }

	// Searches again in the middle of the move, when its energy is already spent. Replaces `FoundTargets`.
	std::span<const Ref<IUnit>> SearchAgain();

	// Enemies whose bodies reach into the circle, but for one whom another hit may be meant for. None for a skill that searches
	// nobody.
	std::vector<Ref<IUnit>> GetTargetsInRadius(const Vector3& point, float radius, const IUnit* butFor = nullptr);

	void SetCanBeInterrupted(bool canBeInterrupted) { _canBeInterrupted = canBeInterrupted; }

	// --- Charges

	virtual void TakeCharge(); // does nothing for skills without a cooldown
	void SubtractCharge();
	void SetFullCharges() { _charges.reset(); }
	void StartCharging();
	void StopCharging() { _charging.Stop(); }

	// What is changed for as long as the skill runs. Later nothing can be changed by this. What lasts for a few steps only
	// belongs to a `UnitChanges` among them.
	UnitChanges _changes;

private:
	void Run(Flow<> steps, void (AbstractActiveSkill::*whenDone)());
	void SetStatus(SkillStatus status);
	void Tell(SkillStatus status);
	void End(SkillStatus status);
	void ReleaseOwner();
	void FinishUse();
	void FinishOthers() const;
	void RegisterAnimatorEvents();
	bool Try(const std::function<void()>& step) const;
	bool TakeFoundTargets(UnitSearcher& searcher);
	std::span<UnitSearcher> Searchers(); // one for `SearchConfig`, then one for each of the others
	Flow<> Charge();

	IUnit& _unit;
	const ActiveSkillModel& _model;
	const IConfigProviderService& _configs;

	mutable std::string _typeName; // made when somebody first asks

	SkillStatus _status = SkillStatus::Inactive;
	Event<SkillStatus> _onSetStatus;
	std::vector<SkillStatus> _untold; // statuses that listeners haven't heard yet; they are hearing the first one
	bool _isEnabled = false;
	bool _canBeInterrupted = false;
	int _use = 0;            // the number of this use
	bool _isFinished = true; // the last use has been cleaned up
	UnitChanges _made;       // changes by the use that is ending

	DecoratedStats _stats;
	std::optional<float> _charges; // no value means full

	std::unique_ptr<ISkillTarget> _skillTarget;
	std::vector<Ref<IUnit>> _foundTargets;
	std::vector<UnitSearcher> _searchers; // made when first asked for

	SkillStateMachine _stateMachine;
	Subscription _animatorEvents;
	Task<> _chargeTask;
	Flows _charging{*this};
	Flows _sequence{*this};
};

} // namespace rooftop

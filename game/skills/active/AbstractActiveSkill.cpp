/*
 * Runs one active skill of a unit, from the question whether it can begin to the clean-up after
 * its end. IsAvailable() looks for targets, Use() starts the work through OnUse(), and
 * SkillComplete() or Interrupt() leads to End(), which tells the status and then cleans up in
 * FinishUse(). Listeners may end or begin skills in the midst of these steps; the counter _use,
 * the flag _isFinished and the list in EndingSkills keep the uses apart. Charges refill in a task
 * of their own, which End() doesn't stop.
 */
#include "game/skills/active/AbstractActiveSkill.h"

#include "base/AssertUtils.h"
#include "base/ClassName.h"
#include "base/Context.h"
#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/core/UntilItEnds.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/SkillTargets.h"
#include "game/skills/search/UnitSearcher.h"
#include "game/units/AttackThreat.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/StatOperation.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSignals.h"
#include "studio/config/IConfigProviderService.h"

#include <algorithm>

namespace rooftop {

AbstractActiveSkill::AbstractActiveSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs)
	: _unit(unit), _model(model), _configs(configs), _stateMachine(unit)
{
	// The stat is made for the skill itself, since passive skills add changes of their own to it.
	const Stat cooldown{StatsUtility::SkillChargeCooldown, model.ChargeCooldown};
	_stats.AddFirstModificator(
		std::make_shared<UpdateStatsDecorator>(UpdateStatsDecorator{{{StatOperation::Plus, cooldown}}}));
	// The set of changes is open just while the skill runs: Use() puts a new one here, and End()
	// closes it.
	_changes.Close();
}

AbstractActiveSkill::~AbstractActiveSkill() = default;

std::string_view AbstractActiveSkill::Key() const { return _model.Key; }
std::string_view AbstractActiveSkill::Family() const { return _model.SkillFamily; }

std::string_view AbstractActiveSkill::TypeName() const
{
	// Found at the first question, not in the constructor, where typeid would still name this base
	// class.
	if (_typeName.empty())
		_typeName = ClassName(typeid(*this));
	return _typeName;
}

ButtonState AbstractActiveSkill::UseTrigger() const { return _model.UseTrigger(); }
bool AbstractActiveSkill::AllowRun() const { return _model.AllowRun; }
Vector2 AbstractActiveSkill::UsageRange() const { return _model.UsageRange; }

// --- Beginning

bool AbstractActiveSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// The search comes last, and it isn't a mere question: it may replace the found targets.
	return CanBegin(family, button) && TrySearchTargets();
}

bool AbstractActiveSkill::CanBegin(std::string_view family, ButtonState button) const
{
	// Charges are fractions while they refill, so 0.9 of a charge isn't enough.
	return _isEnabled && !IsRunning() && Family() == family && IsAmong(button, UseTrigger()) && GetCurrentCharges() >= 1;
}

void AbstractActiveSkill::Use(ButtonState button, const SkillParameters& parameters)
{
	AssertUtils::IsValidArg(!IsRunning(), "Status");
	FinishUse(); // needed when the skill begins anew while it still tells of its end
	_unit.State().Attributes().TryRemove(UnitAttribute::JustSpawned);
	InitializeParameters(parameters);
	OnBeforeUse(button);
	// Targets may have moved since IsAvailable(), so they are looked for again. The answer is
	// ignored: the skill begins even if nobody is found now.
	TrySearchTargets();
	_sequence.Stop();
	_unit.Animator().HandleAction();

	// Marks this use. If a listener ends the skill and begins it anew, _use grows, and the older
	// call sees that the skill is no longer its own.
	const int use = ++_use;
	_changes = UnitChanges();
	SetStatus(SkillStatus::Running);
	// If this skill begins while others of the unit tell of their end, their clean-up must come
	// before its first move, or it would undo what this one sets.
	FinishOthers();
	if (_use != use || !IsRunning()) // whoever heard of the start has ended the skill
		return;
	_unit.State().Attributes().TryApply(UnitAttribute::UsingSkill); // again, since the end of the previous skill has removed it
	if (!_model.TakeChargeOnComplete)
		TakeCharge();
	if (_model.AllowRun)
		_unit.State().Attributes().TryApply(UnitAttribute::ForceMoving);
	else
		_unit.Movement().StopMove();
	if (_model.HaveToSpendSkillEnergy)
	{
		_unit.State().SpendSkillEnergy();
		_changes.Apply(_unit, UnitAttribute::WallRunningDisabled); // a wall would end what he has paid for
	}
	RegisterAnimatorEvents();
	// An error ends this use alone. If the skill has begun anew inside OnUse(), the new use goes
	// on.
	if (!Try([&] { OnUse(button); }) && _use == use)
		Interrupt();
	if (_unit.Team() == UnitType::Player)
		_unit.Events().Tell(SkillStartSignal{*this});
}

void AbstractActiveSkill::OnUse(ButtonState)
{
	// If nobody was found, the target becomes an EmptySkillTarget, so Target() can still be asked.
	// Without a SearchConfig the target isn't set here.
	if (_model.SearchConfig)
		TryInitTarget(FoundTarget());
	StartSkillSequence();
}

// The end of this sequence completes the skill. The end of steps given to Meanwhile() doesn't, but
// their failure interrupts it all the same.
void AbstractActiveSkill::RunSkillSequence(Flow<> sequence)
{
	_sequence.Stop();
	Run(std::move(sequence), &AbstractActiveSkill::SkillComplete);
}

void AbstractActiveSkill::Meanwhile(Flow<> steps) { Run(std::move(steps), nullptr); }

void AbstractActiveSkill::Run(Flow<> steps, void (AbstractActiveSkill::*whenDone)())
{
	_sequence.Start(UntilItEnds(std::move(steps), TypeName(), [this, whenDone, use = _use](bool isDone) {
		if (use != _use) // the skill has begun anew during its last step
			return;
		if (!isDone)
			Interrupt();
		else if (whenDone)
			(this->*whenDone)();
	}));
}

// --- Ending

void AbstractActiveSkill::SkillComplete()
{
	if (IsRunning())
		End(SkillStatus::Success);
}

void AbstractActiveSkill::Interrupt()
{
	if (IsRunning())
		End(SkillStatus::Failed);
}

bool AbstractActiveSkill::TryInterrupt(int priority)
{
	// An equal priority is enough: a BreakPriority of 2 withstands 1 but not 2.
	if (!IsRunning() || priority < _model.BreakPriority)
		return false;
	Interrupt();
	return true;
}

// The skills that are telling others right now that they have ended.
struct EndingSkills
{
	std::vector<AbstractActiveSkill*> Skills;
};

// Whoever hears of the end may begin the next skill, or this one anew. This one is then cleaned up before that one moves.
void AbstractActiveSkill::End(SkillStatus status)
{
	_sequence.Stop(); // a sequence that calls this itself stops at its next wait
	// Set aside before anybody hears of the end, so that FinishUse() takes back what this use
	// changed and nothing that a next use applies.
	_made = std::move(_changes);
	_changes.Close();
	// Lets FinishUse() run once for this end. If a listener begins the skill anew, Use() makes
	// that call, and the one below does nothing.
	_isFinished = false;
	// After a failure the owner is released before listeners hear of it, after a success in
	// FinishUse().
	if (status == SkillStatus::Failed)
		ReleaseOwner();
	std::vector<AbstractActiveSkill*>& ending = Context::Current().Get<EndingSkills>().Skills;
	ending.push_back(this);
	// Try() catches errors of listeners, so the entry pushed above is removed in each case. Ends
	// that happen inside push and pop their own entries, which keeps this one the last.
	Try([&] { SetStatus(status); });
	ending.pop_back();
	FinishUse();
}

void AbstractActiveSkill::ReleaseOwner()
{
	ResetSkinLookDirection(_unit);
	// The charge is taken after a failure, too, since both ways of ending come through here.
	if (_model.TakeChargeOnComplete)
		TakeCharge();
	if (_model.AllowRun)
		_unit.State().Attributes().TryRemove(UnitAttribute::ForceMoving);
}

void AbstractActiveSkill::FinishOthers() const
{
	const std::vector<AbstractActiveSkill*>& ending = Context::Current().Get<EndingSkills>().Skills;
	// Goes by index, because FinishUse() runs hooks that may end further skills, and the growing
	// list would break iterators. This skill is left out: Use() has already finished its previous
	// use.
	for (std::size_t i = 0; i < ending.size(); ++i)
		if (&ending[i]->_unit == &_unit && ending[i] != this)
			ending[i]->FinishUse();
}

void AbstractActiveSkill::FinishUse()
{
	// The flag is set before the work, so a call from within one of the hooks returns at once.
	if (std::exchange(_isFinished, true))
		return;
	// The status must still be that of the end. That is why Use() calls this before it sets
	// Running; later, a success would be treated as an interruption.
	const bool isComplete = _status == SkillStatus::Success;
	if (isComplete)
		ReleaseOwner();
	_made.TakeBack();
	_unit.State().ResetThreat();
	// Each hook has a Try() of its own, so that an error in one doesn't keep the others and the
	// lines below from running.
	Try([&] { isComplete ? _stateMachine.Exit() : _stateMachine.Interrupt(); });
	Try([&] { isComplete ? OnSkillComplete() : OnInterrupt(); });
	Try([&] { FinalizeSkill(); });
	UnregisterAnimatorEvents();
	_foundTargets.clear();
}

void AbstractActiveSkill::Reset()
{
	// Comes first, since it may take a charge and start charging. The full charges and the stop
	// below undo both.
	Interrupt();
	SetStatus(SkillStatus::Inactive);
	SetFullCharges();
	StopCharging();
	_unit.Events().Tell(ActiveSkillLaunchedSignal{*this, SkillLaunchStatus::Reset});
}

void AbstractActiveSkill::SetStatus(SkillStatus status)
{
	_status = status;
	// The attribute changes before listeners are told, so they find the unit in its new state.
	// Inactive leaves it alone.
	if (status == SkillStatus::Running)
		_unit.State().Attributes().TryApply(UnitAttribute::UsingSkill);
	else if (status != SkillStatus::Inactive)
	{
		_unit.State().Attributes().TryRemove(UnitAttribute::UsingSkill);
		if (IsDead(_unit))
			_unit.DeathHandler().RequestDeath(false); // the death has waited for the end of the skill
	}
	Tell(status);
}

// If a listener begins or ends the skill, that is told after this status, so that everybody hears the statuses in order.
void AbstractActiveSkill::Tell(SkillStatus status)
{
	_untold.push_back(status);
	// An outer call is in its loop and will tell this status, too. SetStatus() then returns before
	// anybody has heard of it.
	if (_untold.size() > 1)
		return;
	// The size is read anew in each round. If a listener begins the skill while Success is told at
	// index 0, Running lands at index 1 and follows once all have heard Success. The status is
	// copied, because a growing list may move its elements.
	for (std::size_t i = 0; i < _untold.size(); ++i)
		_onSetStatus.Tell(SkillStatus(_untold[i]));
	_untold.clear();
}

// An error in a skill mustn't harm the rest of the game: it is logged, and the caller ends the skill.
bool AbstractActiveSkill::Try(const std::function<void()>& step) const
{
	try
	{
		step();
		return true;
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), TypeName());
		return false;
	}
}

// --- Animations and hits

void AbstractActiveSkill::RegisterAnimatorEvents()
{
	_animatorEvents = _unit.Animator().AnimationEvent().Subscribe([this](std::string_view name) {
		// An error in the listener ends the skill, just as one in OnUse() does.
		if (!Try([&] { AnimatorEventsListener(name); }))
			Interrupt();
	});
}

Flow<> AbstractActiveSkill::StartTrigger(AnimatorTriggerInfo trigger)
{
	_stateMachine.Exit();
	// The namespace is needed, since this method hides the free function of the same name.
	return rooftop::StartTrigger(_unit, std::move(trigger));
}

std::shared_ptr<DamageObject> AbstractActiveSkill::ConstructDamage(const DamageObject& baseDamage)
{
	// A copy, because the given damage may be shared by many hits and must keep its own values.
	auto damage = baseDamage.Copy();
	damage->Inflictor = _unit;
	damage->Skill = *this;
	damage->Priority = _model.BreakPriority;
	return damage;
}

std::shared_ptr<DamageObject> AbstractActiveSkill::ConstructFinalDamage(const DamageObject& baseDamage)
{
	auto damage = ConstructDamage(baseDamage);
	damage->Add(DamageAttribute::ComboFinished);
	return damage;
}

UnlessStopped AbstractActiveSkill::Strike(std::span<const Ref<IUnit>> targets, const DamageObject& hit)
{
	SendDamage(targets, hit);
	return {};
}

UnlessStopped AbstractActiveSkill::Strike(IUnit& target, const DamageObject& hit)
{
	SendDamage(target, hit);
	return {};
}

void AbstractActiveSkill::SendDamage(std::span<const Ref<IUnit>> targets, const DamageObject& hit)
{
	const std::vector<Ref<IUnit>> struck(targets.begin(), targets.end()); // whoever dies may leave the list
	_unit.CombatManager().SendDamage(*ConstructDamage(hit), struck);
}

void AbstractActiveSkill::SendDamage(IUnit& target, const DamageObject& hit)
{
	const Ref<IUnit> struck = target;
	SendDamage({&struck, 1}, hit);
}

void AbstractActiveSkill::CheckIsTargetDead(std::span<const Ref<IUnit>> hitUnits)
{
	// A unit that has vanished doesn't count as dead here. TargetUnitDead() is called once,
	// however many have died.
	if (std::ranges::any_of(hitUnits, [](const Ref<IUnit>& unit) { return unit && IsDead(*unit); }))
		TargetUnitDead();
}

void AbstractActiveSkill::PlayHaptic(const DamageObject& damage)
{
	if (const auto* impact = _configs.Get<ImpactEffectsSettings>())
		impact->HapticEffectSettings.Play(damage);
}

// --- Targets

bool AbstractActiveSkill::TrySearchTargets()
{
	if (!_model.SearchConfig)
		return IsEnoughSkillEnergy();
	// Tries the skill's own search first and then the extra ones, and stops at the first that
	// fits, so the found targets are those of that search. If none fits, targets of a refused
	// search may remain.
	return std::ranges::any_of(Searchers(), [this](UnitSearcher& searcher) {
		return searcher.CanSearch() && IsEnoughSkillEnergy() && TakeFoundTargets(searcher)
			&& (searcher.AvailableWithoutTargets() || !_foundTargets.empty());
	});
}

bool AbstractActiveSkill::TakeFoundTargets(UnitSearcher& searcher)
{
	const SearchUnitConfig& config = searcher.Config();
	const auto found = searcher.GetUnits();
	const int count = static_cast<int>(found.size());
	// With 1 to 3 targets wanted, finding none or four is refused and the former targets stay; two
	// replace them.
	if (count < config.MinTargetsCount || count > config.MaxTargetsCount)
		return false;
	SetFoundTargets(found);
	// If units aren't allowed in the area, success means that it is empty. Those who stand there
	// have been stored all the same.
	return config.AllowUnitsInSearchArea || found.empty();
}

bool AbstractActiveSkill::IsTargetCorrect(const IUnit& unit)
{
	// Asks the first search alone and, like TrySearchTargets(), may replace the found targets.
	return _model.SearchConfig && TakeFoundTargets(Searchers()[0])
		&& std::ranges::any_of(_foundTargets, [&](const Ref<IUnit>& found) { return found.Get() == &unit; });
}

std::span<const Ref<IUnit>> AbstractActiveSkill::SearchAgain()
{
	// Unlike TakeFoundTargets(), this takes whatever the first search finds, even if the count is
	// out of its limits. The returned span looks into the member list, which the next search or
	// FinishUse() changes.
	if (_model.SearchConfig)
		SetFoundTargets(Searchers()[0].GetUnits());
	return _foundTargets;
}

std::vector<Ref<IUnit>> AbstractActiveSkill::GetTargetsInRadius(const Vector3& point, float radius, const IUnit* butFor)
{
	if (!_model.SearchConfig)
		return {};
	// Leaves the found targets as they are.
	auto targets = Searchers()[0].GetTargetsInRadius(point, radius);
	std::erase_if(targets, [&](const Ref<IUnit>& target) { return target.Get() == butFor; });
	return targets;
}

std::span<UnitSearcher> AbstractActiveSkill::Searchers()
{
	// Made at the first need and kept. The skill's own search is at index 0, which other methods
	// rely on. _model.SearchConfig must not be null, so callers test it before.
	if (!_searchers.empty())
		return _searchers;
	// Static, so that searchers may go on referring to it after this call.
	static const TargetsSearchConfig nearestFirst;
	const auto* authored = _configs.Get<TargetsSearchConfig>();
	const TargetsSearchConfig& ranking = authored ? *authored : nearestFirst;
	_searchers.emplace_back(_unit, *_model.SearchConfig, ranking);
	for (const auto& extra : _model.ExtraSearchConfigs)
		_searchers.emplace_back(_unit, *extra, ranking);
	return _searchers;
}

IUnit* AbstractActiveSkill::Target() const { return _skillTarget ? _skillTarget->Unit() : nullptr; }
// Null, too, if the first target has vanished since the search.
IUnit* AbstractActiveSkill::FoundTarget() const { return _foundTargets.empty() ? nullptr : _foundTargets[0].Get(); }

void AbstractActiveSkill::TryInitTarget(IUnit* target)
{
	if (target)
		SetSkillTarget(std::make_unique<UnitSkillTarget>(*target));
	else
		SetSkillTarget(std::make_unique<EmptySkillTarget>(_unit));
}

void AbstractActiveSkill::SetSkillTarget(std::unique_ptr<ISkillTarget> target) { _skillTarget = std::move(target); }

// --- Charges and energy

int AbstractActiveSkill::MaxCharges() const { return _model.MaxCharges; }
float AbstractActiveSkill::ChargeCooldown() const { return _stats.GetStat(StatsUtility::SkillChargeCooldown); }
bool AbstractActiveSkill::TreatChargesAsCooldown() const { return _model.TreatChargesAsCooldown; }
bool AbstractActiveSkill::HaveToSpendSkillEnergy() const { return _model.HaveToSpendSkillEnergy; }

bool AbstractActiveSkill::IsEnoughSkillEnergy() const
{
	return !HaveToSpendSkillEnergy() || _unit.State().HaveEnoughSkillEnergy();
}

void AbstractActiveSkill::TakeCharge()
{
	// Without a cooldown charges aren't counted, and the skill can be used without limit.
	if (ChargeCooldown() <= 0)
		return;
	SubtractCharge();
	StartCharging();
}

void AbstractActiveSkill::SubtractCharge()
{
	if (GetCurrentCharges() < 1)
		return;
	// Takes a whole charge and keeps the part that has refilled: 2.4 becomes 1.4.
	_charges = GetCurrentCharges() - 1;
	_unit.Events().Tell(ActiveSkillLaunchedSignal{*this, SkillLaunchStatus::Update});
}

void AbstractActiveSkill::StartCharging()
{
	// A task that is still charging goes on for the new gap as well. A second one would refill
	// twice as fast.
	if (!_chargeTask.IsPending())
		_chargeTask = _charging.Start(Charge());
}

// The cooldown is read in each frame, since it may change.
Flow<> AbstractActiveSkill::Charge()
{
	const Clock& time = FrameLoop::Current().Time();
	// Each frame adds its share of a charge: with a cooldown of 4 seconds, a frame of 0.02 seconds
	// adds 0.005. If the cooldown falls to 2 when half a charge is there, the other half takes one
	// second.
	while (GetCurrentCharges() < MaxCharges())
	{
		// A cooldown that has dropped to 0 fills the charges at once; dividing by it wouldn't
		// work.
		if (ChargeCooldown() <= 0)
			SetFullCharges();
		else
			_charges = GetCurrentCharges() + time.DeltaTime() / ChargeCooldown();
		co_await NextFrame();
	}
}

} // namespace rooftop

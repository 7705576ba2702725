/*
 * Keeps a unit's right to give one kind of counter reaction up to date. Each damage signal goes
 * through `Decide`, which gives or takes the temporary attributes and counts the hit. Each started
 * answer of the right type goes through `NoteLaunch`, which only moves the counters and the
 * cooldown; the next hit acts on them.
 */
#include "game/skills/passive/CounterReactionPassiveSkill.h"

#include "base/events/SignalBus.h"
#include "game/combat/DamageObject.h"
#include "game/combat/IDamageAttributeCondition.h"
#include "game/combat/UnitReactionData.h"
#include "game/core/GameTime.h"
#include "game/skills/Makes.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

namespace {

class CounterReactionPassiveSkill final : public AbstractPassiveSkill
{
public:
	CounterReactionPassiveSkill(IUnit& unit, const CounterReactionPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	void EnableOnUnit() override
	{
		Hear(Unit().Events().Subscribe<StartCounterReactionSignal>([this](const StartCounterReactionSignal& answer) {
			if (answer.ReactionType == _model.ReactionType)
				NoteLaunch();
		}));
		Hear(Unit().Events().Subscribe<TakeDamageSignal>([this](const TakeDamageSignal& hit) { Decide(*hit.Damage); }));
		// The lasting attributes are given in one place, for the first activation and for later
		// ones.
		Renew();
	}

	// The base class takes back only `_changes`, so these need their own call.
	void DisableOnUnit() override { _armed.TakeBack(); }
	void Renew() override { _changes.Apply(Unit(), _model.InstantAttributes.Items()); }

	// Gives or takes the right to answer. That counts for the next hits, not for this one.
	void Decide(const DamageObject& hit)
	{
		const bool counts = Counts(hit);
		// Looks at the count before this hit is added: with AttemptsQuantityForLaunch at 2, hits
		// one and two see 0 and 1, and the third gives the right.
		if (counts && CanEnableCounterReaction())
			_armed.Apply(Unit(), _model.TemporarryAttributes.Items());
		else
			_armed.TakeBack();
		// A hit that doesn't count takes the right away but leaves the number of attempts as it
		// is.
		if (!counts)
			return;
		if (_model.ResetLaunchAttemptsDelay > 0)
		{
			// With a delay of 3 and the last counted hit at 10, a hit at 13 makes the count 1
			// again.
			if (GameTime() >= _lastLaunchAttemptTime + _model.ResetLaunchAttemptsDelay)
				_launchAttemptsCount = 0;
			_lastLaunchAttemptTime = GameTime();
		}
		++_launchAttemptsCount;
	}

	bool Counts(const DamageObject& hit) const
	{
		// Equal priority still counts. Without a condition no hit does, so the unit never gets the
		// right.
		return hit.Priority <= _model.Priority && _model.ConditionToTrigger
			&& _model.ConditionToTrigger->CanRun(Unit(), hit.Attributes.Items());
	}

	bool CanEnableCounterReaction() const
	{
		const bool isSpent = _model.LaunchesLimit > 0 && _totalLaunches >= _model.LaunchesLimit;
		return !isSpent && GameTime() >= _availableToLaunchTime && _launchAttemptsCount >= _model.AttemptsQuantityForLaunch;
	}

	void NoteLaunch()
	{
		++_totalLaunches;
		_launchAttemptsCount = 0;
		// With LaunchesForCooldown at 3, two answers return here and the third starts the
		// cooldown.
		if (++_launchesQuantity < _model.LaunchesForCooldown)
			return;
		_launchesQuantity = 0;
		_availableToLaunchTime = GameTime() + _model.Cooldown;
	}

	const CounterReactionPassiveSkillModel& _model;
	// Apart from `_changes` because it comes and goes while the skill stays active.
	UnitChanges _armed;

	// These also count on while the skill isn't active.
	int _launchesQuantity = 0; // answers since the last cooldown
	int _totalLaunches = 0;
	int _launchAttemptsCount = 0; // hits taken since the last answer
	double _availableToLaunchTime = 0;
	double _lastLaunchAttemptTime = 0;
};

} // namespace

DESCRIBE_DERIVED(CounterReactionPassiveSkillModel, PassiveSkillModel, ReactionType, InstantAttributes, TemporarryAttributes,
	ConditionToTrigger, Priority, Cooldown, LaunchesForCooldown, LaunchesLimit, AttemptsQuantityForLaunch,
	ResetLaunchAttemptsDelay)
MAKES(CounterReactionPassiveSkillModel, CounterReactionPassiveSkill)

} // namespace rooftop

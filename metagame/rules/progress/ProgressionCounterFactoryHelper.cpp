/*
 * Builds progression counters and defines how each kind reacts to metrics. Create finds the
 * configuration with the record's id, then tries the known kinds until one fits its actual type.
 * The counter made this way compares each metric with its configuration, raises the count in the
 * shared record and returns a fixed reward. A new kind needs a Counts overload and an entry in the
 * list in Create.
 */
#include "metagame/rules/progress/ProgressionCounterFactoryHelper.h"

#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "base/text/Format.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/state/ProgressionCounterState.h"

#include <algorithm>

namespace rooftop {

namespace {

// What each kind of counter counts.

bool Counts(const CompleteMissionProgressionCounterConfig& counter, const CompleteMissionMetric& metric)
{
	// A mission without a reward screen doesn't count, even if its family matches.
	return metric.HasRewardScreen && metric.MissionFamily == counter.MissionFamily;
}

bool Counts(const OpenLootBoxProgressionCounterConfig& counter, const OpenLootBoxMetric& metric)
{
	return metric.LootBoxType == counter.LootBoxType;
}

bool Counts(const KillEnemyProgressionCounterConfig&, const KillEnemyMetric&) { return true; }

// Ties a kind of configuration to the metric it listens to. The pair also selects the Counts
// overload, so one class serves all kinds.
template<class Kind, class Metric>
class ProgressionCounter final : public IProgressionCounter
{
public:
	ProgressionCounter(std::shared_ptr<ProgressionCounterState> state, const Kind& config, int experienceReward,
		std::optional<DistrictId> districtId)
		: _state(std::move(state)), _config(config), _experienceReward(experienceReward), _districtId(districtId) {}

	ProgressionCounterId Id() const override { return _state->Id; }
	int Current() const override { return _state->Current; }
	const IProgressionCounterConfig& Config() const override { return _config; }

	std::optional<int> ConsumeMetric(const IGameMetric& metric) override
	{
		auto* counted = std::get_if<Metric>(&metric);
		// The null check must come first, as the other two read the metric. Without a district the
		// metric may come from anywhere; with one, a kill in another district is refused and the
		// count stays as it was.
		if (!counted || !Counts(_config, *counted) || (_districtId && !(counted->DistrictId == *_districtId)))
			return std::nullopt;
		CountUp(_state->Current);
		// The reward was fixed at creation and is the same each time; it may be 0, which still
		// means that the metric counted.
		return _experienceReward;
	}

private:
	std::shared_ptr<ProgressionCounterState> _state;
	// Refers to the authored configuration, which must outlive the counter.
	const Kind& _config;
	int _experienceReward;
	std::optional<DistrictId> _districtId;
};

// Gives null when the configuration is of another kind, which tells Create to try the next one.
template<class Kind, class Metric>
std::unique_ptr<IProgressionCounter> TryMake(const std::shared_ptr<ProgressionCounterState>& state,
	const IProgressionCounterConfig& config, int experienceReward, std::optional<DistrictId> districtId)
{
	auto* ofKind = dynamic_cast<const Kind*>(&config);
	if (!ofKind)
		return nullptr;
	return std::make_unique<ProgressionCounter<Kind, Metric>>(state, *ofKind, experienceReward, districtId);
}

} // namespace

std::unique_ptr<IProgressionCounter> ProgressionCounterFactoryHelper::Create(
	std::shared_ptr<ProgressionCounterState> state, const std::vector<const IProgressionCounterConfig*>& configs,
	int experienceReward, std::optional<DistrictId> districtId)
{
	// Compares by id. The pointers may be gathered in a temporary list, as only the configuration
	// they point to is kept.
	auto config = std::ranges::find(configs, state->Id, [](auto* config) { return config->Id; });
	if (config == configs.end())
		throw InvalidOperationException(Format("The progression has no counter {0}", state->Id));
	// All three have the same signature, so they fit in one list. Each takes the record by const
	// reference, so a failed try leaves it intact for the next.
	for (auto* tryMake : {TryMake<CompleteMissionProgressionCounterConfig, CompleteMissionMetric>,
			TryMake<OpenLootBoxProgressionCounterConfig, OpenLootBoxMetric>,
			TryMake<KillEnemyProgressionCounterConfig, KillEnemyMetric>})
		if (std::unique_ptr<IProgressionCounter> counter = tryMake(state, **config, experienceReward, districtId))
			return counter;
	// Reached when the id is configured but its kind is not in the list above.
	throw NotImplementedException(
		Format("The progression counter configuration of type {0} is not supported.", KindName(**config)));
}

} // namespace rooftop

/*
 * Passes progress on to IAnalytics: levels reached and rewards collected in the battle pass and in
 * districts, and a weekly daily reward that waits. Three handlers work apart from each other; two
 * listen to the SignalBus, the third to the amount of a badge. They subscribe in Initialize and
 * keep the Subscription as a member. BindProgressAnalyticsHandlers puts them into the container as
 * IInitialize.
 */
#include "app/analytics/ProgressAnalyticsHandlers.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"

namespace rooftop {

namespace {

constexpr std::string_view BattlePassName = "BattlePass";

// Takes the part that both collected signals have in common, so battle pass and districts describe
// a reward alike. A signal without a reward gives an empty text instead of a null dereference.
std::string TextOf(const ProgressionRewardCollectedSignal& collected)
{
	return collected.Reward ? AnalyticUtility::GetRewardString(*collected.Reward) : "";
}

class BattlePassAnalyticsHandler final : public IInitialize
{
public:
	BattlePassAnalyticsHandler(IAnalytics& analytics, SignalBus& signals) : _analytics(analytics), _signals(signals) {}

	void Initialize() override
	{
		// The callback captures this, so the handler has to stay at its address for as long as the
		// subscription lives.
		_level = _signals.Subscribe<BattlePassLevelChangedSignal>([this](const BattlePassLevelChangedSignal& signal) {
			_analytics.ProgressionLevelAchieved(BattlePassName, signal.NewLevel);
		});
		_reward = _signals.Subscribe<BattlePassRewardCollectedSignal>([this](const BattlePassRewardCollectedSignal& signal) {
			_analytics.ProgressionRewardClaimed(BattlePassName, signal.Level, TextOf(signal), signal.IsPremium);
		});
	}

private:
	IAnalytics& _analytics;
	SignalBus& _signals;
	Subscription _level;
	Subscription _reward;
};

class DistrictProgressionAnalyticsHandler final : public IInitialize
{
public:
	DistrictProgressionAnalyticsHandler(IAnalytics& analytics, SignalBus& signals)
		: _analytics(analytics), _signals(signals) {}

	void Initialize() override
	{
		_level = _signals.Subscribe<DistrictProgressionLevelChangedSignal>(
			[this](const DistrictProgressionLevelChangedSignal& signal) {
				_analytics.ProgressionLevelAchieved(signal.DistrictId.View(), signal.NewLevel);
			});
		_reward = _signals.Subscribe<DistrictProgressionRewardCollectedSignal>(
			[this](const DistrictProgressionRewardCollectedSignal& signal) {
				// A district goes by its own id, where the battle pass has one fixed name, and its
				// rewards are reported as not premium.
				_analytics.ProgressionRewardClaimed(signal.DistrictId.View(), signal.Level, TextOf(signal), false);
			});
	}

private:
	IAnalytics& _analytics;
	SignalBus& _signals;
	Subscription _level;
	Subscription _reward;
};

class DailyRewardsAnalyticsHandler final : public IInitialize
{
public:
	DailyRewardsAnalyticsHandler(
		IAnalytics& analytics, IVisualNotificationsService& badges, const IDailyRewardSequenceProvider& sequences)
		: _analytics(analytics), _badges(badges), _sequences(sequences) {}

	void Initialize() override
	{
		// Follows an amount instead of a signal. A notice of 0 reports nothing; notices of 1 and
		// then 2 report twice, since no earlier report is remembered. The day is read when the
		// notice comes.
		_available = _badges.GetAmount(VisualNotificationsList::WeeklyDailyRewardAvailable).Subscribe([this](int amount) {
			if (amount > 0)
				_analytics.DailyRewardAvailableEvent(_sequences.Get(DailyRewardSequenceId::Weekly).CurrentDay());
		});
	}

private:
	IAnalytics& _analytics;
	IVisualNotificationsService& _badges;
	const IDailyRewardSequenceProvider& _sequences;
	Subscription _available;
};

} // namespace

void BindProgressAnalyticsHandlers(Container& container)
{
	// The handlers are hidden in the unnamed namespace, so other code gets them through this
	// binding alone.
	container.Bind<BattlePassAnalyticsHandler>().As<IInitialize>().Single();
	container.Bind<DistrictProgressionAnalyticsHandler>().As<IInitialize>().Single();
	container.Bind<DailyRewardsAnalyticsHandler>().As<IInitialize>().Single();
}

} // namespace rooftop

/*
 * Declares a listener that holds five subscriptions and no counts of its own: what it has to
 * remember goes into the game state behind IGameStateStorage.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

namespace rooftop {

class IAnalytics;
class IFirstSessionPlayTimeProvider;
class IGameService;
class IGameStateStorage;
class SignalBus;
struct CashFlowAnalyticSignal;

// Events of analytics that follow from what the rules tell.
class ReportedSignals final : public IInitialize
{
public:
	ReportedSignals(IAnalytics& analytics, SignalBus& signals, IGameStateStorage& storage, const IGameService& game,
		const IFirstSessionPlayTimeProvider& firstSession)
		: _analytics(analytics), _signals(signals), _storage(storage), _game(game), _firstSession(firstSession) {}

	void Initialize() override;

private:
	void ReportCashFlow(const CashFlowAnalyticSignal& flow);
	void ReportEagerPlayer();

	IAnalytics& _analytics;
	SignalBus& _signals;
	IGameStateStorage& _storage;
	const IGameService& _game;
	const IFirstSessionPlayTimeProvider& _firstSession;
	// The callbacks capture this. Being declared last, the subscriptions are destroyed first,
	// while the references above still stand.
	Subscription _cashFlow;
	Subscription _supporterGift;
	Subscription _hero;
	Subscription _skin;
	Subscription _interval;
};

} // namespace rooftop

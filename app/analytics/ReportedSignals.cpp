/*
 * Forwards signals of the rules to IAnalytics and reports once when a player proves eager. A cash
 * flow is sent, noted in the event log of the game state and saved; then it may trigger the eager
 * report, as may the interval of the first session. Both ways meet in ReportEagerPlayer, which
 * decides by the counts in that log.
 */
#include "app/analytics/ReportedSignals.h"

#include "base/events/SignalBus.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/IFirstSessionPlayTimeProvider.h"
#include "game/core/TryTo.h"
#include "metagame/rules/analytics/AnalyticEventLog.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/state/AnalyticEventLogState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

namespace {

constexpr const char* CashFlow = "CashFlow";
// Serves as the event's name and as its key in the log. The seconds compared come from
// DesiredIntervalSeconds, not from this text.
constexpr const char* EagerPlayer = "Played1000sInSession1And15CashflowIn72H";
constexpr int CashFlowsOfEagerPlayers = 15;
const Duration TimeToBeEager = Duration::FromHours(72);

} // namespace

void ReportedSignals::Initialize()
{
	_cashFlow = _signals.Subscribe<CashFlowAnalyticSignal>([this](const CashFlowAnalyticSignal& flow) {
		TryTo(CashFlow, [&] { ReportCashFlow(flow); });
	});
	_supporterGift = _signals.Subscribe<SupporterGiftAnalyticSignal>([this] { _analytics.SupporterGiftReady(); });
	_hero = _signals.Subscribe<CharacterObtainedSignal>(
		[this](const CharacterObtainedSignal& signal) { _analytics.HeroUnlocked(signal.CharacterId); });
	_skin = _signals.Subscribe<CharacterSkinObtainedSignal>([this](const CharacterSkinObtainedSignal& signal) {
		_analytics.SkinUnlocked(signal.CharacterId, signal.CharacterSkinId);
	});
	_interval = _firstSession.DesiredIntervalTracked.Subscribe([this] { ReportEagerPlayer(); });
}

void ReportedSignals::ReportCashFlow(const CashFlowAnalyticSignal& flow)
{
	_analytics.CashFlowAnalytic(flow);
	// Noted before the check below, so this flow counts too: with 14 in the log it becomes the
	// 15th and can trigger the report.
	AnalyticEventLog(_storage.Get().AnalyticEventLog.Share()).Log(CashFlow);
	_storage.Save();
	if (_firstSession.Get().TotalSeconds() >= _firstSession.DesiredIntervalSeconds()
		&& _game.TimeSinceGameCreated() <= TimeToBeEager)
		ReportEagerPlayer();
}

// Reported only once in the life of a game.
void ReportedSignals::ReportEagerPlayer()
{
	AnalyticEventLog log(_storage.Get().AnalyticEventLog.Share());
	if (log.GetLogCountFor(CashFlow) < CashFlowsOfEagerPlayers || log.GetLogCountFor(EagerPlayer) > 0)
		return;
	_analytics.SendAppEvent(EagerPlayer);
	_analytics.SendProductEvent(EagerPlayer);
	// This entry makes later calls return early, and saving it carries that over to later runs. It
	// follows the sending, so an exception there leaves the report open.
	log.Log(EagerPlayer);
	_storage.Save();
}

} // namespace rooftop

/*
 * Sorts changes of the player's cash by cause and tells them in one line of text. Cash flow
 * signals fill the tally, and from the login on a subscription to the wallet follows the balance
 * and books what arrives during a purchase. Telling compares the balance with the last one told,
 * books the rest as found and empties the tally.
 */
#include "app/player/CashReport.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/phone/IStore.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InAppPurchaseStatsState.h"

#include <utility>

namespace rooftop {

CashReport::CashReport(Container& services)
	: _services(services), _login(services.Signals().Subscribe<LoginCompleteSignal>([this] { Watch(); })),
	  _flow(services.Signals().Subscribe<CashFlowAnalyticSignal>([this](const CashFlowAnalyticSignal& flow) {
		  const Cause cause = CauseOf(flow);
		  // The wallet's subscription books this cash as bought, so counting the signal too would
		  // count it twice.
		  if (!IsBeingBought())
			  _changes[cause] += cause < Cause::Skills ? flow.Amount : -flow.Amount; // skills, gadgets and suits cost cash
	  }))
{
}

CashReport::Cause CashReport::CauseOf(const CashFlowAnalyticSignal& flow)
{
	static const std::map<std::string_view, Cause> Causes{
		{"Skill", Cause::Skills},
		{"Gadget", Cause::Gadgets},
		{"Skin", Cause::Suits},
		{"Ad", Cause::AdsAndChests},
		{"BattlePass", Cause::BattlePass},
		{"Subscription", Cause::Gifts},
		{"CommunityLink", Cause::Gifts},
		{"DailyRewards", Cause::Gifts},
	};
	const auto known = Causes.find(flow.Source);
	return known == Causes.end() ? Cause::Rewards : known->second; // each family of missions has a source of its own
}

void CashReport::Watch()
{
	const Property<int>& wallet = _services.ResolveOwned<IInventoryService>()->GetCash().Amount;
	_told = _cash = wallet.Value();
	_wallet = wallet.Subscribe([this](int cash) {
		// The balance moves on even if nothing is booked here, as Tell() needs it.
		const int change = cash - std::exchange(_cash, cash);
		if (change != 0 && IsBeingBought())
			_changes[Cause::Bought] += change;
	});
}

// Whether he has paid real money for something that the game hasn't noted yet as delivered.
bool CashReport::IsBeingBought() const
{
	const auto& delivered = _services.Resolve<IGameStateStorage>().Get().InAppPurchaseStats->DeliveredPayments;
	// Checkout gives the goods before it notes the payment, so while the cash arrives one is
	// listed and none noted: 1 > 0.
	return std::ssize(IStore::Current().Undelivered()) > delivered.Count();
}

std::string CashReport::Tell()
{
	int found = _cash - std::exchange(_told, _cash); // which nobody reports
	// From 100 to 255 with +120 of rewards leaves 155 - 120 = 35 as found.
	for (const auto& [cause, amount] : _changes)
		found -= amount;
	_changes[Cause::Found] += found;

	constexpr const char* Names[] = {
		"rewards", "found", "ads and chests", "battle pass", "gifts", "for real money", "skills", "gadgets", "suits"};
	std::string changes;
	// The map goes through the causes in the order of the enum, which also indexes the names, so
	// both lists must change together.
	for (const auto& [cause, amount] : std::exchange(_changes, {}))
		if (amount != 0)
			changes += Format("{0}{1}{2} {3}", changes.empty() ? "" : ", ", amount > 0 ? "+" : "", amount,
				Names[static_cast<int>(cause)]);
	return Format(changes.empty() ? "Cash: {0}" : "Cash: {0} ({1})", _cash, changes);
}

} // namespace rooftop

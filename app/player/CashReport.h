#pragma once

#include "base/events/Subscription.h"

#include <map>
#include <string>

namespace rooftop {

class Container;
struct CashFlowAnalyticSignal;

// Explains to whoever reads the story why the player has more or less cash than before.
class CashReport
{
public:
	explicit CashReport(Container& services);

	// "Cash: 255 (+120 rewards, -400 skills)": what has changed it since the last call, or since the login.
	std::string Tell();

private:
	// In the order in which they are told.
	enum class Cause { Rewards, Found, AdsAndChests, BattlePass, Gifts, Bought, Skills, Gadgets, Suits };

	static Cause CauseOf(const CashFlowAnalyticSignal& flow);
	void Watch();
	bool IsBeingBought() const;

	Container& _services;
	std::map<Cause, int> _changes;
	int _told = 0;
	int _cash = 0;
	Subscription _login;
	Subscription _flow;
	Subscription _wallet;
};

} // namespace rooftop

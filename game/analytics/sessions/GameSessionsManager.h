#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/analytics/ISessionsInfoProvider.h"

#include <optional>

namespace rooftop {

class SignalBus;

// A session runs while the game has the focus. Its length is saved when it ends, so a game that is ended by the phone
// loses none.
class GameSessionsManager final : public ISessionsInfoProvider, public IInitialize
{
public:
	explicit GameSessionsManager(SignalBus& signals) : _signals(signals) {}

	std::int64_t TotalGameTime() const override { return _storedPlayTime + CurrentSessionLasted(); }
	std::int64_t CurrentSessionLasted() const override;

	void Initialize() override;

private:
	void ChangeFocus(bool isFocused);
	void Quit();
	void StopAndSave();

	SignalBus& _signals;
	std::int64_t _storedPlayTime = 0; // of the sessions before
	std::optional<double> _start;     // in real time; none without the focus
	Subscription _focus;
	Subscription _quitting;
};

} // namespace rooftop

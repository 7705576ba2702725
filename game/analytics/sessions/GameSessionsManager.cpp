/*
 * Measures sessions by the focus of the game and adds each to a stored total in milliseconds.
 * Gaining the focus sets the start; losing it or quitting saves.
 */
#include "game/analytics/sessions/GameSessionsManager.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/text/NumberText.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/AppLife.h"
#include "engine/preferences/Preferences.h"
#include "game/signals/MissionAnalyticSignals.h"

namespace rooftop {

namespace {

constexpr std::string_view TotalPlayTimeKey = "TotalPlayTime"; // milliseconds, as a text

std::int64_t ReadPlayTime()
{
	try
	{
		return ParseNumber<std::int64_t>(Preferences::Current().Encrypted.GetText(TotalPlayTimeKey, "0"));
	}
	catch (const FormatException&)
	{
		return 0;
	}
}

double Now() { return FrameLoop::Current().Time().RealTime(); }

} // namespace

std::int64_t GameSessionsManager::CurrentSessionLasted() const
{
	// Seconds become whole milliseconds: from 10.0 to 12.5 gives 2500.
	return _start ? static_cast<std::int64_t>((Now() - *_start) * 1000) : 0;
}

void GameSessionsManager::Initialize()
{
	AppLife& life = AppLife::Current();
	_focus = life.FocusChanged.Subscribe([this](bool isFocused) { ChangeFocus(isFocused); });
	_quitting = life.Quitting.Subscribe([this] { Quit(); });
	_storedPlayTime = ReadPlayTime();
	// The game may already have the focus, and then no change would announce it.
	if (life.IsFocused())
		_start = Now();
}

// If the game gains the focus although it has it, the session begins anew.
void GameSessionsManager::ChangeFocus(bool isFocused)
{
	if (isFocused)
		_start = Now();
	else
		StopAndSave();
}

void GameSessionsManager::Quit()
{
	// Told before saving, while the session still runs, so that listeners can read its length.
	_signals.Tell(AnalyticEventSignal{LevelPlayAction::Fail, "GameClosed"});
	StopAndSave();
}

void GameSessionsManager::StopAndSave()
{
	// Must precede the reset, which makes the current length 0. That also keeps a quit after a
	// lost focus from adding the session twice.
	_storedPlayTime = ReadPlayTime() + CurrentSessionLasted();
	_start.reset();
	Preferences::Current().Encrypted.SetText(TotalPlayTimeKey, std::to_string(_storedPlayTime));
}

} // namespace rooftop

#include "app/storage/GameStateRecovery.h"

#include "app/storage/GameStateStorage.h"
#include "base/events/SignalBus.h"
#include "base/records/Json.h"
#include "engine/phone/ICrashReporter.h"
#include "engine/preferences/Preferences.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/rules/game/EntityCache.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

// Never with what is in the game: that is the player's.
void Report(std::string_view reason)
{
	const std::string message = Format("The saved game can't be used: {0}", reason);
	DevLogs::LogError(message);
	ICrashReporter::Current().LeaveBreadcrumb(message);
}

} // namespace

void GameStateRecovery::Initialize()
{
	_login = _signals.Subscribe<LoginCompleteSignal>([this] { KeepCopy(); });
}

bool GameStateRecovery::TryLoad(const std::function<void()>& load)
{
	if (Try(load))
		return true;
	const std::string copy = Preferences::Current().Encrypted.GetText(_storage.Key() + "_Copy");
	SetAside(copy != _storage.GetDocument() ? copy : "");
	if (!_storage.IsStateExists())
		return false;
	if (Try(load))
		return true;
	SetAside("");
	return false;
}

bool GameStateRecovery::Try(const std::function<void()>& load)
{
	try
	{
		load();
		return true;
	}
	catch (const SerializationException&)
	{
		Report("it can't be read.");
	}
	catch (const FormatException&)
	{
		Report("its version can't be read.");
	}
	catch (const std::exception& error)
	{
		Report(error.what());
	}
	return false;
}

void GameStateRecovery::SetAside(const std::string& next)
{
	PreferenceEntries& saved = Preferences::Current().Encrypted;
	int number = 1;
	auto key = [&] { return Format("{0}_Broken{1}", _storage.Key(), number); };
	while (saved.Has(key()))
		++number;
	saved.SetText(key(), _storage.GetDocument());

	_cache = {};
	_storage.SetDocument(next);
}

void GameStateRecovery::KeepCopy()
{
	Preferences::Current().Encrypted.SetText(_storage.Key() + "_Copy", WriteDocument(_storage.Get()));
}

} // namespace rooftop

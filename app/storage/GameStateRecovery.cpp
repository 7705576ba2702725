/*
 * Tries one text after another as the saved game until loading goes through without an exception.
 * Each try puts its text into the storage, which drops the game in memory, so the storage holds
 * whatever was tried last. A text that fails with the studio's remote configuration gets a second
 * try without it. Apart from that, a copy of the preferences is kept after the login and after
 * completed missions, and later repairs draw on it.
 */
#include "app/storage/GameStateRecovery.h"

#include "app/remote/IGameConfigVersionProvider.h"
#include "app/storage/GameStateMender.h"
#include "app/storage/GameStateStorage.h"
#include "base/events/SignalBus.h"
#include "engine/phone/ICrashReporter.h"
#include "engine/preferences/Preferences.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

// The report never holds parts of the saved game, since that is the player's.
void Report(std::string_view reason)
{
	const std::string message = Format("The saved game can't be used: {0}", reason);
	DevLogs::LogError(message);
	ICrashReporter::Current().LeaveBreadcrumb(message);
}

} // namespace

void GameStateRecovery::Initialize()
{
	const auto keepCopy = [] { Preferences::Current().KeepCopy(); };
	_subscriptions = {
		_signals.Subscribe<LoginCompleteSignal>(keepCopy),
		_signals.Subscribe<CampaignMissionCompleteEndSignal>(keepCopy),
		_signals.Subscribe<SideMissionCompletedSignal>(keepCopy),
		_signals.Subscribe<ArenaMissionCompletedSignal>(keepCopy),
		_signals.Subscribe<EventMissionLevelCompletedSignal>(keepCopy),
	};
}

bool GameStateRecovery::TryLoad(const Load& load)
{
	const std::string saved = _storage.GetDocument();
	const std::string mended = _mender.Mend(saved, [this] { return ReadCopy(); });
	if (mended != saved)
		_storage.SetAside(saved);
	// The order matters: CanUse loads the text into the storage, and HasHero then looks at the
	// game found there.
	if (CanUse(mended, load) && HasHero())
		return true;

	const std::string copy = ReadCopy();
	if (copy != saved && CanUse(copy, load) && HasHero())
	{
		_storage.SetAside(saved);
		return true;
	}
	// The copy may have taken its place in the storage by now, so the mended text has to be loaded
	// again.
	if (CanUse(mended, load))
	{
		Report("nobody can be played in it. It gets the hero of a new game.");
		_games.GiveFirstHero();
		return true;
	}
	// This can be the second call with the same text, if mending changed it. SetAside doesn't
	// store a text twice.
	_storage.SetAside(saved);
	if (copy != saved)
		_storage.SetAside(copy);
	const std::string beginning = _mender.MendBeginning(saved);
	// If nothing differs from the mended text, that one has already failed and another try would
	// tell nothing new.
	if (beginning != mended && CanUse(beginning, load))
	{
		DevLogs::LogError("The saved game ends in the middle. It goes on with all that stands before.");
		if (!HasHero())
			_games.GiveFirstHero();
		return true;
	}
	// Without a text the storage says that no game exists, which leaves room for a new one.
	_storage.SetDocument("");
	return false;
}

std::string GameStateRecovery::ReadCopy() const { return Preferences::Current().ReadCopy().GetText(_storage.Key()); }

// A game that fails over what the studio changed from afar isn't to blame.
bool GameStateRecovery::CanUse(const std::string& document, const Load& load)
{
	if (document.empty())
		return false;
	if (Try(document, load))
		return true;
	if (!_config.IsRemoteVersion())
		return false;
	_config.UseRemoteVersion(false);
	if (Try(document, load))
	{
		DevLogs::LogError("The saved game can't be used with what the studio changed in the configuration. "
			"This run leaves those changes out.");
		return true;
	}
	// Both tries failed, so the remote version isn't what stood in the way, and the next text is
	// tried with it again.
	_config.UseRemoteVersion(true);
	return false;
}

bool GameStateRecovery::Try(const std::string& document, const Load& load)
{
	_storage.SetDocument(document);
	try
	{
		load();
		return true;
	}
	catch (const SerializationException&)
	{
		// The exception's own message can contain the whole document, see JsonSerializer, so a
		// fixed text is reported instead.
		Report("it can't be read.");
	}
	catch (const std::exception& error)
	{
		Report(error.what());
	}
	return false;
}

bool GameStateRecovery::HasHero() const
{
	// A hero counts only if the configuration knows its id. Temporary characters aren't looked at.
	return std::ranges::any_of(Records(_storage.Get().CharacterSet->Characters),
		[this](const CharacterState& hero) { return _heroes.IsExists(hero.Id); });
}

} // namespace rooftop

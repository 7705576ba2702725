/*
 * Decides when to ask the player for a newer client, and puts off the next request once one was
 * shown. CanShow weighs the version, the campaign level and the saved time, which OnShow moves
 * forward.
 */
#include "metagame/rules/settings/ForceUpdateService.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "metagame/config/settings/IForceUpdateConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/state/ForceUpdateState.h"
#include "metagame/state/GameState.h"

#include <optional>

namespace rooftop {

// Turns a malformed version into an empty result; other exceptions pass through.
static std::optional<Version> TryParse(const Text& version)
{
	try
	{
		return Version::Parse(version.View());
	}
	catch (const FormatException&)
	{
		return std::nullopt;
	}
}

bool ForceUpdateService::CanSkip() const { return _configuration.CanSkip(); }

bool ForceUpdateService::CanShow() const
{
	const GameState& game = _storage.Get();
	std::optional<Version> installed = TryParse(game.ClientVersion);
	// IsActive is tested before IsOutdated, so a mistyped version isn't logged while the feature
	// is off.
	if (!installed || !_configuration.IsActive() || !IsOutdated(*installed)
		|| _campaign.CurrentCampaignPlusSideLevel() < _configuration.CampaignLevelRequired())
		return false;
	// The cooldown holds back just those requests that can be skipped. With a cooldown of 24
	// hours, one shown at 10:00 may return at 10:00 the next day.
	return !CanSkip() || game.ForceUpdate->ForceUpdateAvailableTime <= _clock.UtcNow();
}

// The studio may have mistyped the required version, which is no reason to stop anything.
bool ForceUpdateService::IsOutdated(const Version& installed) const
{
	try
	{
		// An equal version isn't outdated: with 1.5 required, 1.4 is and 1.5 isn't.
		return _configuration.RequiredUpdateVersion() > installed;
	}
	catch (const FormatException& error)
	{
		Log::Current().WriteException(error, "RequiredUpdateVersion");
		return false;
	}
}

void ForceUpdateService::OnShow()
{
	_storage.Get().ForceUpdate->ForceUpdateAvailableTime = _clock.UtcNow() + _configuration.Cooldown();
	_storage.Save();
}

} // namespace rooftop

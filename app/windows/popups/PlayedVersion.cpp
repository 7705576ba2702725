/*
 * Composes the version line and the player's name for the settings window, once at initialization.
 */
#include "app/windows/popups/PlayedVersion.h"

#include "app/remote/IGameConfigVersionProvider.h"
#include "app/settings/IAppBuildInfoProvider.h"
#include "base/text/Format.h"
#include "engine/phone/IDevice.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PlayerState.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/popups/SettingsPopupViewModel.h"

namespace rooftop {

void PlayedVersion::Initialize()
{
	const auto settings = _windows.Build<SettingsPopupViewModel>(true);
	// Version 1.4 with build number 250 begins the line as "Game: 1.4.250".
	settings->Version.Set(Format("Game: {0}.{1} Config: {2} Commit: {3}", IDevice::Current().Facts().Version,
		_build.GetBuildNumber(), _configuration.GetVersion(), _build.GetCommitHash()));
	// Goes through the player's state, which therefore has to exist by now.
	settings->PlayerNickname = Format("user name: {0}", _game.Get().Player->Nickname);
}

} // namespace rooftop

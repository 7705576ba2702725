/*
 * Holds the GameConfig in use and, once somebody switches, a second one beside it. Get makes the
 * first through the modifier, and UseRemoteVersion swaps the two. Get has to run before the
 * switch, since only there is it learned whether the remote version applied.
 */
#include "app/remote/GameConfigProvider.h"

#include "app/remote/IGameConfigModifier.h"
#include "base/records/Copy.h"
#include "metagame/config/GameConfig.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

GameConfig& GameConfigProvider::Get()
{
	if (!_gameConfig)
	{
		auto [config, isRemote] = _gameConfigModifier.Modify(_configProviderService.Need<GameConfig>());
		config->BuildIndexes();
		// Stored only after its indexes are built, so if that throws, the next Get starts over.
		_gameConfig = std::move(config);
		_isRemoteVersion = isRemote;
	}
	return *_gameConfig;
}

std::string GameConfigProvider::GetVersion()
{
	return std::string(Get().Version.View());
}

void GameConfigProvider::UseRemoteVersion(bool isUsed)
{
	if (isUsed == IsRemoteVersion())
		return;
	if (!_otherConfig)
	{
		_otherConfig = CopyOf(_configProviderService.Need<GameConfig>());
		_otherConfig->BuildIndexes();
	}
	// Only the owners change places. A reference from an earlier Get stays valid but shows the
	// configuration now set aside, so callers must call Get again.
	std::swap(_gameConfig, _otherConfig);
	_isRemoteVersion = isUsed;
}

} // namespace rooftop

#pragma once

#include "app/remote/IGameConfigVersionProvider.h"
#include "base/records/Owned.h"
#include "metagame/config/IGameConfigProvider.h"

namespace rooftop {

class IConfigProviderService;
class IGameConfigModifier;

// What the studio sends later counts from the next start on.
class GameConfigProvider final : public IGameConfigProvider, public IGameConfigVersionProvider
{
public:
	GameConfigProvider(const IConfigProviderService& configProviderService, IGameConfigModifier& gameConfigModifier)
		: _configProviderService(configProviderService), _gameConfigModifier(gameConfigModifier) {}

	GameConfig& Get() override;
	bool IsRemoteVersion() const override { return _isRemoteVersion; }
	std::string GetVersion() override;
	void UseRemoteVersion(bool isUsed) override;

private:
	const IConfigProviderService& _configProviderService;
	IGameConfigModifier& _gameConfigModifier;
	Owned<GameConfig> _gameConfig;
	Owned<GameConfig> _otherConfig; // the authored one or the studio's, whichever isn't used
	bool _isRemoteVersion = false;
};

} // namespace rooftop

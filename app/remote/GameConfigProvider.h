#pragma once
#include "app/remote/IGameConfigVersionProvider.h"
#include "base/records/Copy.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/TechFunnelLogger.h"
namespace rooftop {
class GameConfigProvider final : public IGameConfigProvider, public IGameConfigVersionProvider {
public:
	GameConfigProvider(const IConfigProviderService& c) : _c(c) {}
	GameConfig& Get() override { if (!_g) { TechFunnelLogger::WriteEvent("ModifyGameConfig.Begin"); _g = CopyOf(*_c.Get<GameConfig>()); _g->BuildIndexes(); TechFunnelLogger::WriteEvent("ModifyGameConfig.End"); } return *_g; }
	bool IsRemoteVersion() const override { return false; }
	std::string GetVersion() override { return std::string(Get().Version.View()); }
	const IConfigProviderService& _c; Owned<GameConfig> _g;
};
}

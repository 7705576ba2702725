#pragma once

#include "app/remote/IGameConfigModifier.h"

namespace rooftop {

class IRemoteDataService;

// Applies the remote document "config_transform_GameConfig", see app/remote/JsonTransform.h. Where it doesn't fit, the
// game keeps to what is authored, and the log says why.
class GameConfigModifier final : public IGameConfigModifier
{
public:
	explicit GameConfigModifier(const IRemoteDataService& remoteDataService) : _remoteDataService(remoteDataService) {}

	ModifiedGameConfig Modify(const GameConfig& source) override;

private:
	const IRemoteDataService& _remoteDataService;
};

} // namespace rooftop

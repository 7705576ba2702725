#pragma once

#include "base/records/Owned.h"

namespace rooftop {

struct GameConfig;

struct ModifiedGameConfig
{
	Owned<GameConfig> Config; // never the source, which stays as it was authored
	bool IsRemote = false;
};

// Changes the authored configuration as the studio asks for it from afar.
class IGameConfigModifier
{
public:
	virtual ~IGameConfigModifier() = default;

	virtual ModifiedGameConfig Modify(const GameConfig& source) = 0;
};

} // namespace rooftop

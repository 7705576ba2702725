#pragma once

namespace rooftop {

struct GameConfig;

// The one configuration of the run, with its indexes built. Facades ask on every call and keep nothing: values that are
// changed in it while the game runs stay for the rest of the run.
class IGameConfigProvider
{
public:
	virtual ~IGameConfigProvider() = default;

	virtual GameConfig& Get() = 0;
};

} // namespace rooftop

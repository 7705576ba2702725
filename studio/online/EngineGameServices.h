#pragma once

#include "studio/online/IEngineGameServices.h"

namespace rooftop {

// Starts the core of the engine's online services.
class EngineGameServices final : public IEngineGameServices
{
public:
	Flow<> Initialize() override;
};

} // namespace rooftop

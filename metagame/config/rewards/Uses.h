#pragma once

#include <string>

namespace rooftop {

struct GameConfig;
struct IResource;

// Tells why nobody gains anything by such a reward; empty if he does. Something in the game must cost the resource. Prices for the
// levels of heroes don't count, since levels aren't sold.
std::string FaultOfReward(const IResource& given, const GameConfig& config);

} // namespace rooftop

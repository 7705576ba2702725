#pragma once

namespace rooftop {

struct GameConfig;
struct IResource;

// Tells whether anything in the game costs this resource. Prices for the levels of heroes don't count, since levels aren't sold.
bool HasUse(const IResource& resource, const GameConfig& config);

} // namespace rooftop

#pragma once

namespace rooftop {

class Container;

// Ads, when they come, and what the player is offered at the moments of the game.
void BindAds(Container& container);

} // namespace rooftop

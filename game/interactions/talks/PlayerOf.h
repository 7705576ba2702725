#pragma once

namespace rooftop {

class IPlayerProvider;
class IUnit;

// For what can't do without a hero. Without one it fails, and the talk ends.
IUnit& PlayerOf(const IPlayerProvider& players);

} // namespace rooftop

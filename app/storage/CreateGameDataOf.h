#pragma once

namespace rooftop {

class IDeviceSettingsProvider;
struct CreateGameData;

// What a new game on this device starts with.
CreateGameData CreateGameDataOf(const IDeviceSettingsProvider& device);

} // namespace rooftop

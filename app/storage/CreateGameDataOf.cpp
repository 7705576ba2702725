/*
 * Gathers the device's id, its store and the version of the running client into the record from
 * which a new game is created.
 */
#include "app/storage/CreateGameDataOf.h"

#include "app/storage/IDeviceSettingsProvider.h"
#include "engine/phone/IDevice.h"
#include "metagame/rules/game/CreateGameData.h"

namespace rooftop {

CreateGameData CreateGameDataOf(const IDeviceSettingsProvider& device)
{
	return {device.GetDeviceId(), device.GetApplicationStore(), IDevice::Current().Facts().Version};
}

} // namespace rooftop

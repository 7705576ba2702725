/*
 * Describes the fields of the two notification records. The header only forward-declares the view
 * info that they own, so its full type is included here.
 */
#include "metagame/config/skins/CharacterSkinNotificationSetConfig.h"

#include "metagame/info/INotificationViewInfo.h"

namespace rooftop {

DESCRIBE(CharacterSkinNotificationConfig, SkinId, NotificationConfig)
DESCRIBE(CharacterSkinNotificationSetConfig, ProgressNotificationConfig,
	CompleteAndNotCollectNotificationConfig, CompleteNotificationConfig)

} // namespace rooftop

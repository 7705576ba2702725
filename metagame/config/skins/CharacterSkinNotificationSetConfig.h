#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct INotificationViewInfo;

// The look of a notification about one skin.
struct CharacterSkinNotificationConfig
{
	CharacterSkinId SkinId;
	Owned<INotificationViewInfo> NotificationConfig;

	DESCRIBED(CharacterSkinNotificationConfig)
};

// What the player is told on the way to a skin that a goal unlocks.
struct CharacterSkinNotificationSetConfig
{
	List<Owned<CharacterSkinNotificationConfig>> ProgressNotificationConfig;
	List<Owned<CharacterSkinNotificationConfig>> CompleteAndNotCollectNotificationConfig;
	List<Owned<CharacterSkinNotificationConfig>> CompleteNotificationConfig;

	DESCRIBED(CharacterSkinNotificationSetConfig)
};

} // namespace rooftop

#pragma once

#include "base/ids/CharacterSkinId.h"

namespace rooftop {

struct INotificationViewInfo;

// What the player is told on the way to a skin that a goal unlocks; null if nothing.
class ICharacterSkinNotificationConfiguration
{
public:
	virtual ~ICharacterSkinNotificationConfiguration() = default;

	virtual const INotificationViewInfo* FindProgressNotificationViewInfo(CharacterSkinId skinId) const = 0;
	virtual const INotificationViewInfo* FindCompleteAndNotCollectNotificationViewInfo(
		CharacterSkinId skinId) const = 0;
	virtual const INotificationViewInfo* FindCompleteNotificationViewInfo(CharacterSkinId skinId) const = 0;
};

} // namespace rooftop

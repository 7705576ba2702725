#pragma once

#include <memory>

namespace rooftop {

struct CharacterSkinId;
struct UnlockSkinScreenViewModel;

// The screen on which a new skin is presented.
class ICharacterSkinNotificationService
{
public:
	virtual ~ICharacterSkinNotificationService() = default;

	virtual std::shared_ptr<UnlockSkinScreenViewModel> ShowSkinNotification(const CharacterSkinId& skinId) = 0;
};

// Skins that became available wait here for their screen.
class ICharacterSkinUnlockNotificationService
{
public:
	virtual ~ICharacterSkinUnlockNotificationService() = default;

	// Shows the next skin. Null if none is shown, also because the player has got it meanwhile.
	virtual std::shared_ptr<UnlockSkinScreenViewModel> TryShowSkinNotification() = 0;

	// This skin is never shown here, since something else presents it.
	virtual void ExcludeSkinFromNotifications(const CharacterSkinId& skinId) = 0;
};

} // namespace rooftop

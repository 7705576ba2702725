#pragma once

#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class ICharacterService;
class ICharacterSkinUnlockNotificationService;
class ICharacterUpgradeService;
class IContentClaimController;
class IFeatureUnlockConfiguration;
class IPopupProvider;
class IScreenProvider;
class ITutorialService;
class IUINavigator;

// The mission may have brought the last part of the next hero.
Flow<> TryUnlockHero(ICharacterUpgradeService& upgrades, ICharacterService& heroes, IPopupProvider& popups);

// Whatever was given when no window could open.
Flow<> ShowWhatHeGot(IContentClaimController& claims);

// A skin that became available in the middle of a fight is presented after it. The next one waits for a later moment.
Flow<> ShowCharacterSkinUnlocked(ICharacterSkinUnlockNotificationService& skins, IScreenProvider& screens);

// Whoever hasn't found his heroes' screen by himself is told once that he has one.
Flow<> ShowUnlockFeatureScreen(
	IScreenProvider& screens, IUINavigator& navigator, ITutorialService& tutorials, IFeatureUnlockConfiguration& features);

} // namespace rooftop

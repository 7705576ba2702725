#pragma once

#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class ICharacterService;
class ICharacterSkinUnlockNotificationService;
class ICharacterUnlockProvider;
class ICharacterUpgradeService;
class IContentClaimController;
class IFeatureUnlockConfiguration;
class IPopupProvider;
class IScreenProvider;
class ITutorialService;
class IUINavigator;

// The mission may have brought the last part of the next hero.
class TryUnlockHero final : public ITriggerableAction
{
public:
	TryUnlockHero(ICharacterUpgradeService& upgrades, const ICharacterService& heroes, IPopupProvider& popups)
		: _upgrades(upgrades), _heroes(heroes), _popups(popups) {}

	Flow<> Trigger() override;

private:
	ICharacterUpgradeService& _upgrades;
	const ICharacterService& _heroes;
	IPopupProvider& _popups;
};

// The game may have been closed just after the last part of the next hero came.
class UnlockHeroAtLogin final : public ITriggerableAction
{
public:
	UnlockHeroAtLogin(ICharacterService& heroes, const ICharacterUnlockProvider& unlocks, IContentClaimController& claims)
		: _heroes(heroes), _unlocks(unlocks), _claims(claims) {}

	Flow<> Trigger() override;

private:
	ICharacterService& _heroes;
	const ICharacterUnlockProvider& _unlocks;
	IContentClaimController& _claims;
};

// Whatever was given when no window could open.
class ShowWhatHeGot final : public ITriggerableAction
{
public:
	explicit ShowWhatHeGot(IContentClaimController& claims) : _claims(claims) {}

	Flow<> Trigger() override;

private:
	IContentClaimController& _claims;
};

// Skins that became available in the middle of a fight are presented after it.
class ShowCharacterSkinUnlocked final : public ITriggerableAction
{
public:
	ShowCharacterSkinUnlocked(ICharacterSkinUnlockNotificationService& skins, IScreenProvider& screens)
		: _skins(skins), _screens(screens) {}

	Flow<> Trigger() override;

private:
	ICharacterSkinUnlockNotificationService& _skins;
	IScreenProvider& _screens;
};

// Whoever hasn't found his heroes' screen by himself is told once that he has one.
class ShowUnlockFeatureScreen final : public ITriggerableAction
{
public:
	ShowUnlockFeatureScreen(IScreenProvider& screens, IUINavigator& navigator, ITutorialService& tutorials,
		const IFeatureUnlockConfiguration& features)
		: _screens(screens), _navigator(navigator), _tutorials(tutorials), _features(features) {}

	Flow<> Trigger() override;

private:
	bool KnowsHisHeroes() const;

	IScreenProvider& _screens;
	IUINavigator& _navigator;
	ITutorialService& _tutorials;
	const IFeatureUnlockConfiguration& _features;
};

} // namespace rooftop

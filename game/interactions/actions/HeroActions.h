#pragma once

#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class ICharacterService;
class ICharacterSkinUnlockNotificationService;
class ICharacterUpgradeService;
class IScreenProvider;

// The mission may have brought the last part of the next hero.
class TryUnlockHero final : public ITriggerableAction
{
public:
	TryUnlockHero(ICharacterUpgradeService& upgrades, const ICharacterService& heroes) : _upgrades(upgrades), _heroes(heroes) {}

	Flow<> Trigger() override;

private:
	ICharacterUpgradeService& _upgrades;
	const ICharacterService& _heroes;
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

} // namespace rooftop

/*
 * Puts a claimer for each kind of content behind IContentClaimer, so that whoever holds a list of
 * them can hand any content to all. The claimers keep nothing about a claim: that lives in the
 * flow which HandleClaim returns. They hold plain references and own none of the services, which
 * must outlive both the claimers and their flows.
 */
#pragma once

#include "game/flow/claims/IContentClaimer.h"

namespace rooftop {

// Forward declarations are enough here, because the members are references.
class IAssetDatabase;
class ICharacterSkinNotificationService;
class IContentItemViewModelFactory;
class IPopupProvider;
class IScreenProvider;
class ISkillProvider;
class IUINavigator;
struct CharacterObtainedScreenConfig;

// Callers don't hear of cash, which often comes beside something else.
class CashClaimer final : public IContentClaimer
{
public:
	CashClaimer(const IContentItemViewModelFactory& items, IScreenProvider& screens, IUINavigator& navigator)
		: _items(items), _screens(screens), _navigator(navigator) {}

	// The content comes by value, so the flow shares its ownership and can go on using it after
	// the caller has let go.
	Flow<> HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed) override;

private:
	const IContentItemViewModelFactory& _items;
	IScreenProvider& _screens;
	IUINavigator& _navigator;
};

// From the skin's screen the player goes on to its hero.
class CharacterSkinContentClaimer final : public IContentClaimer
{
public:
	CharacterSkinContentClaimer(ICharacterSkinNotificationService& skins, IScreenProvider& screens)
		: _skins(skins), _screens(screens) {}

	Flow<> HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed) override;

private:
	// Opens the way to the skin's screen: the claimer doesn't show it itself, but only watches the
	// screens through `_screens`.
	ICharacterSkinNotificationService& _skins;
	IScreenProvider& _screens;
};

// Uses a popup instead of a screen. The configuration decides for each hero whether it appears.
class CharacterContentClaimer final : public IContentClaimer
{
public:
	CharacterContentClaimer(IPopupProvider& popups, const CharacterObtainedScreenConfig& config)
		: _popups(popups), _config(config) {}

	Flow<> HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed) override;

private:
	IPopupProvider& _popups;
	const CharacterObtainedScreenConfig& _config;
};

// From the skill's screen the player goes on to its hero, but `onClaimed` comes before that.
class SkillContentClaimer final : public IContentClaimer
{
public:
	SkillContentClaimer(const ISkillProvider& skills, const IAssetDatabase& assets, IScreenProvider& screens,
		const IContentItemViewModelFactory& items, IUINavigator& navigator)
		: _skills(skills), _assets(assets), _screens(screens), _items(items), _navigator(navigator) {}

	Flow<> HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed) override;

private:
	const ISkillProvider& _skills;
	// Gives the film of the skill, and is asked only if the skill has one.
	const IAssetDatabase& _assets;
	IScreenProvider& _screens;
	// Only the icon is taken from the item that this makes; the name comes from the skill.
	const IContentItemViewModelFactory& _items;
	IUINavigator& _navigator;
};

} // namespace rooftop

#pragma once

namespace rooftop {

class ICharacterSkinUnlockerSetProvider;
class IPopupProvider;
class IShopProductConfiguration;
struct CharacterSkinId;

// Leads the player to where he gets a skin: to the shop or the daily rewards.
class SkinGuide
{
public:
	SkinGuide(IPopupProvider& popups, const IShopProductConfiguration& shop,
		const ICharacterSkinUnlockerSetProvider& unlockers)
		: _popups(popups), _shop(shop), _unlockers(unlockers) {}

	void Show(const CharacterSkinId& skin);

private:
	IPopupProvider& _popups;
	const IShopProductConfiguration& _shop;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
};

} // namespace rooftop

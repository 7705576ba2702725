#pragma once

#include <string>

namespace rooftop {

class HeroesScreenGuide;
class IAnalytics;
class ICharacterSkinConfiguration;
class ICharacterSkinService;
class IGadgetService;
enum class DistrictProgressionRewardViewType;
struct CharacterSkinId;

// Puts on what the player has just got, and leads him to the hero who has it.
class RewardEquipper
{
public:
	RewardEquipper(HeroesScreenGuide& guide, IGadgetService& gadgets, ICharacterSkinService& skins,
		const ICharacterSkinConfiguration& skinConfiguration, IAnalytics& analytics)
		: _guide(guide), _gadgets(gadgets), _skins(skins), _skinConfiguration(skinConfiguration), _analytics(analytics) {}

	void Equip(DistrictProgressionRewardViewType type, const std::string& id); // nothing for cash and skills

private:
	void EquipSkin(const CharacterSkinId& skin);

	HeroesScreenGuide& _guide;
	IGadgetService& _gadgets;
	ICharacterSkinService& _skins;
	const ICharacterSkinConfiguration& _skinConfiguration;
	IAnalytics& _analytics;
};

} // namespace rooftop

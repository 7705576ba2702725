#pragma once

namespace rooftop {

class IDistrictProgressionProvider;
class IGameFeaturesConfiguration;
class IHeroBoxService;
class IUINavigator;
class IWindowProvider;
struct CharacterId;

// Leads the player from the screen of his heroes to where he wins another one. He may have come from there, and would have
// to close it twice, so all ways begin on the battle screen.
class HeroHuntGuide
{
public:
	HeroHuntGuide(IUINavigator& navigator, IWindowProvider& windows, const IGameFeaturesConfiguration& features,
		const IDistrictProgressionProvider& progressions, IHeroBoxService& boxes)
		: _navigator(navigator), _windows(windows), _features(features), _progressions(progressions), _boxes(boxes) {}

	void ShowReward(const CharacterId& hero, int battlePassLevel);
	void ShowHeroBox(const CharacterId& hero); // in the city

private:
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	const IGameFeaturesConfiguration& _features;
	const IDistrictProgressionProvider& _progressions;
	IHeroBoxService& _boxes;
};

} // namespace rooftop

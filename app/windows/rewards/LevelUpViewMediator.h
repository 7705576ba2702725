/*
 * Declares the popup of a new level, one class for both the battle pass and the districts. It
 * reads the flag when needed instead of storing the choice.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"

namespace rooftop {

class IAdsService;
class IGameFeaturesConfiguration;
class IUINavigator;
class IUnitStand;
class ProgressionGuide;

// A new level of the battle pass or of a district. From here the player goes to its rewards.
class LevelUpViewMediator final : public PausingWindowMediator<DistrictProgressionLevelUpViewModel>,
	public INeedInitialize
{
public:
	LevelUpViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		const IGameFeaturesConfiguration& features, IAdsService& ads, IUINavigator& navigator, ProgressionGuide& guide,
		IUnitStand& stand)
		: PausingWindowMediator("DistrictProgressionLevelUpViewMediator"_window, windows, tracking, pause), _features(features),
		  _ads(ads), _navigator(navigator), _guide(guide), _stand(stand) {}

	// Replaces the district name given by the constructor when the battle pass is on, so it has to
	// run before anything relies on the window's name.
	void Initialize() override;

protected:
	void OnShow() override;
	void OnHide() override;

private:
	bool IsBattlePass() const;
	void Close();

	const IGameFeaturesConfiguration& _features;
	IAdsService& _ads;
	IUINavigator& _navigator;
	ProgressionGuide& _guide;
	// Shared with other screens, so OnHide puts its position, scale and preset back.
	IUnitStand& _stand;
};

} // namespace rooftop

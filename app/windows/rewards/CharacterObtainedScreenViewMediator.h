/*
 * Connects the popup of a new hero with the stand that carries his figure, by way of the base's
 * show and hide hooks.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"

namespace rooftop {

class HeroLooks;
class IAssetDatabase;
class ICharacterProvider;
class ICharacterStandProgression;

// Presents a new hero. Whoever shows the popup has told which one.
class CharacterObtainedScreenViewMediator final : public PausingWindowMediator<CharacterObtainedScreenViewModel>
{
public:
	CharacterObtainedScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, const HeroLooks& looks, const ICharacterProvider& heroes, const IAssetDatabase& assets,
		ICharacterStandProgression& stand)
		: PausingWindowMediator("CharacterObtainedScreenViewMediator"_window, windows, tracking, pause), _looks(looks),
		  _heroes(heroes), _assets(assets), _stand(stand) {}

protected:
	void OnShow() override;
	// Undoes what OnShow switched on at the stand; a change to one of the two needs its match in
	// the other.
	void OnHide() override;

private:
	const HeroLooks& _looks;
	const ICharacterProvider& _heroes;
	const IAssetDatabase& _assets;
	// Not owned, and left inactive with its character hidden after the popup.
	ICharacterStandProgression& _stand;
};

} // namespace rooftop

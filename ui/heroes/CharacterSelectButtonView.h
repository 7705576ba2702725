/*
 * Declares the button of one hero in the selection list. Its references come from content, its
 * state arrives through the public setters, and the private helpers hold the rules that several
 * setters share.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/heroes/CharacterSelectViewModel.h"

namespace rooftop {

class HealthBar;
class ProgressView;

class CharacterSelectButtonView : public View<CharacterSelectButtonView, CharacterSelectButtonViewModel>
{
public:
	Ref<Button> SelectButton;
	Ref<Image> Icon;                           // its material knows "_Grayscale"
	// Switched together, on while the hero is selected.
	List<Ref<SceneObject>> SelectedImages = Empty;
	Ref<ProgressView> DnaProgressView;         // may be missing, as may the next one
	Ref<SceneObject> UpgradeIndicator;
	Ref<SceneObject> AvailableForDiscoveryForPercentsIndicator;
	// Serves `AvailableForDiscoveryInBattlePass` too.
	Ref<SceneObject> AvailableForDiscoveryInProgressionIndicator;
	Ref<SceneObject> AvailableForDiscoveryInWorldIndicator;
	Ref<SceneObject> AvailableForEventIndicator;
	// Its object is active for `Obtain` and `Dead` and hidden for the other types.
	Ref<HealthBar> Health;

	void SetCharacterSlotIndex(int index);
	void SetIsSelected(bool isSelected);
	void SetIsObtained(bool isObtained);
	// Ignores its argument, because the badge depends on `IsSelected` as well and `ShowBadge`
	// reads both.
	void SetHasUpgrades(bool) { ShowBadge(); }
	void SetHealthBarConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration);
	void SetHealth(float health);
	void SetButtonType(CharacterSelectButtonType type);

	DESCRIBED(CharacterSelectButtonView)

protected:
	void OnBind() override;

private:
	void ShowBadge();
	// Does nothing where the progress view is missing.
	void ShowProgress(bool isShown);
	void SetGrayscale(bool isGray);
};

} // namespace rooftop

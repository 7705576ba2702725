/*
 * Shows one hero's button from its view model. Binding wires the click and the shard progress, and
 * the setters then change single parts of the button. Some parts have two sources: selection and
 * upgrades share the badge, while `SetIsObtained` and `SetButtonType` both write the progress bar
 * and the grey tint, so the later call wins.
 */
#include "ui/heroes/CharacterSelectButtonView.h"

#include "base/Errors.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"
#include "ui/heroes/ProgressView.h"
#include "ui/widgets/HealthBar.h"

namespace rooftop {

DESCRIBE_DERIVED(CharacterSelectButtonView, ViewBase, SelectButton, Icon, SelectedImages, (DnaProgressView, Optional),
	(UpgradeIndicator, Optional), AvailableForDiscoveryForPercentsIndicator, AvailableForDiscoveryInProgressionIndicator,
	AvailableForDiscoveryInWorldIndicator, AvailableForEventIndicator, Health)

void CharacterSelectButtonView::OnBind()
{
	CharacterSelectButtonViewModel& hero = *ViewModel();
	if (DnaProgressView)
		BindChild(*DnaProgressView, hero.ShardsProgress);
	// The id is read at the click, not at binding, so a changed `CharacterId` is respected.
	OnClick(*SelectButton, [&hero] { hero.Select.Execute(hero.CharacterId.Value()); });
	// Hands the scene object back to the view model, for those who know only that.
	hero.ViewObject.Set(Object());
}

void CharacterSelectButtonView::SetCharacterSlotIndex(int index) { Object().SetSiblingIndex(index); }

void CharacterSelectButtonView::SetIsSelected(bool isSelected)
{
	SetShown(SelectedImages, isSelected);
	ShowBadge();
}

// Takes both values from the view model, so they must be up to date there before a setter calls
// this. A selected hero shows no badge, even with upgrades waiting.
void CharacterSelectButtonView::ShowBadge()
{
	if (UpgradeIndicator)
		UpgradeIndicator->SetActive(ViewModel()->HasUpgrades.Value() && !ViewModel()->IsSelected.Value());
}

void CharacterSelectButtonView::SetIsObtained(bool isObtained)
{
	ShowProgress(!isObtained);
	SetGrayscale(!isObtained);
}

void CharacterSelectButtonView::ShowProgress(bool isShown)
{
	if (DnaProgressView)
		DnaProgressView->Object().SetActive(isShown);
}

void CharacterSelectButtonView::SetGrayscale(bool isGray)
{
	// Made once, at the first call, and shared by all buttons.
	static const ShaderProperty grayscale("_Grayscale");
	Icon->OwnMaterial().Floats[grayscale] = isGray ? 1.0f : 0.0f;
}

void CharacterSelectButtonView::SetHealthBarConfiguration(
	const std::shared_ptr<const HealthBarConfiguration>& configuration)
{
	Health->SetConfiguration(configuration);
}

void CharacterSelectButtonView::SetHealth(float health) { Health->SetHealthNoImpact(health); }

void CharacterSelectButtonView::SetButtonType(CharacterSelectButtonType type)
{
	using enum CharacterSelectButtonType;
	// Checked before anything is switched, so a bad value leaves the button as it was.
	if (type < Obtain || type > Dead)
		throw ArgumentOutOfRangeException("There is no such way to get a hero.", "value");
	AvailableForDiscoveryForPercentsIndicator->SetActive(type == AvailableForDiscoveryForPercents);
	// Progression and battle pass share one indicator.
	AvailableForDiscoveryInProgressionIndicator->SetActive(
		type == AvailableForDiscoveryInProgression || type == AvailableForDiscoveryInBattlePass);
	AvailableForDiscoveryInWorldIndicator->SetActive(type == AvailableForDiscoveryInWorld);
	AvailableForEventIndicator->SetActive(type == AvailableForSpecialEvent);
	Health->Object().SetActive(type == Obtain || type == Dead);
	// The bar is filled anew for `Obtain` only; for `Dead` it appears with the health it was last
	// given.
	if (type == Obtain)
		SetHealth(ViewModel()->Health.Value());
	// Overrides what `SetIsObtained` may have shown: no button type keeps the progress bar.
	ShowProgress(false);
	SetGrayscale(type == Dead);
}

} // namespace rooftop

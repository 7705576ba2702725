/*
 * Shows one skin with the control that fits the way to get it, and sends clicks back to the view
 * model. `SetCellType` picks the control; the setters for the goal skip empty values, so what was
 * shown before stays. Clicks end in `TryGetSkin`, except for goals, which show a tip instead.
 */
#include "ui/heroes/SkinCellView.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/ProcessingButtonView.h"
#include "ui/widgets/Tip.h"

namespace rooftop {

DESCRIBE_DERIVED(SkinCellView, ViewBase, Button, ActiveBorder, SkinIcon, SkinDefaultSprite, Sparkle, GetButton,
	MoneyButton, MoneyText, AdsRoot, AdsButton, WatchAdProcessingButton, GoalButton, GoalText, SpecificValueString,
	GoalIcon, ShopButton, EventMissionButton, DailyRewardButton, Tip, TipText)

void SkinCellView::OnBind()
{
	SkinCellViewModel& skin = *ViewModel();
	skin.ViewObject.Set(Object());
	BindChild(*WatchAdProcessingButton, skin.WatchAdButton);
	OnClick(*Button, [this] { OnCellClick(); });
	OnClick(*GoalButton, [this] { Tip->Show(); });
	// The handlers hold the view model by reference, so it has to outlive the binding.
	for (const auto& button : {GetButton, MoneyButton, AdsButton, ShopButton, EventMissionButton, DailyRewardButton})
		OnClick(*button, [&skin] { skin.TryGetSkin.Execute(skin); });
}

// The types exclude each other: `Get` shows its button and the sparkle, while `Obtained` matches
// nothing and hides every control.
void SkinCellView::SetCellType(CharacterSkinCellType type)
{
	using enum CharacterSkinCellType;
	SetShown(GetButton, type == Get);
	SetShown(Sparkle, type == Get);
	SetShown(MoneyButton, type == Cash);
	SetShown(AdsRoot, type == Ad);
	SetShown(GoalButton, type == Goal);
	SetShown(ShopButton, type == Shop);
	SetShown(EventMissionButton, type == EventMission);
	SetShown(DailyRewardButton, type == DailyReward);
	static const ShaderProperty grayscale("_Grayscale");
	// The 0 must be written too, as the cell may have been grey for an earlier type.
	SkinIcon->OwnMaterial().Floats[grayscale] = type == Shop || type == EventMission ? 1.0f : 0.0f;
}

void SkinCellView::SetIcon(const SpriteAssetId& icon)
{
	SkinIcon->Sprite = icon.IsMissingOrEmpty() ? SkinDefaultSprite : icon;
}

// `SetGoalTextKey` writes to the same label. Each leaves it alone when its own value is empty, so
// the unused one doesn't wipe the other's text.
void SkinCellView::SetGoalText(const std::string& progress)
{
	if (!progress.empty())
		LocalizeExtensions::SetTermWithParams(*GoalText, SpecificValueString, progress);
}

void SkinCellView::SetGoalTextKey(const LocalizationId& term)
{
	if (!term.IsMissingOrEmpty())
		GoalText->SetTerm(term);
}

void SkinCellView::SetGoalIcon(const SpriteAssetId& icon)
{
	if (!icon.IsMissingOrEmpty())
		GoalIcon->Sprite = icon;
}

// `GoalCount` isn't observed, only read here, so a later change to it alone doesn't reach the tip.
void SkinCellView::SetGoalDescriptionKey(const LocalizationId& term)
{
	if (!term.IsMissingOrEmpty())
		LocalizeExtensions::SetTermWithParams(*TipText, LocalizedString(term), ViewModel()->GoalCount);
}

void SkinCellView::OnCellClick()
{
	SkinCellViewModel& skin = *ViewModel();
	const CharacterSkinCellType type = skin.CellType.Value();
	// `DailyReward` (7) is the last type handled, so a value of 8 would throw.
	if (type > CharacterSkinCellType::DailyReward)
		throw NotImplementedException(
			Format("The skin cell view of type {0} is not supported.", static_cast<int>(type)));
	if (type != CharacterSkinCellType::Goal)
		return skin.TryGetSkin.Execute(skin);
	skin.GoalTipClick.Execute(skin.SkinId.Value());
	Tip->Show();
}

} // namespace rooftop

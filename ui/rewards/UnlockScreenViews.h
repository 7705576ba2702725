/*
 * Declares the screens for a new skill, feature, gadget or skin. Values come from the lists in the
 * view models, either straight to a member or through a setter where a missing id or a layout
 * needs care. Clicks go the other way, to the view model's `Close`, which is wired when the view
 * is bound.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockGadgetScreenViewModel.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

// The screens that announce something new. Each has one button, which closes it.

namespace rooftop {

class Film;
class LayoutGroup;
class LocalizedLabel;
class SkinPicture;

// The icon and the name pass through the setters, while the clip is paired directly with
// VideoPlayer.
class UnlockSkillScreenView : public View<UnlockSkillScreenView, UnlockSkillScreenViewModel>
{
public:
	Ref<rooftop::Button> Button;
	Ref<Image> SkillIcon;
	Ref<LocalizedLabel> SkillName;
	Ref<Film> VideoPlayer;
	Ref<LayoutGroup> HorizontalLayoutGroup; // around the name

	// A missing value leaves the one before.
	void SetSkillIcon(const SpriteAssetId& icon);
	// Also rebuilds the group around the name, unless the value is missing.
	void SetSkillName(const LocalizationId& name);

	DESCRIBED(UnlockSkillScreenView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

// Has no setters, because its view model pairs each displayed property with a member here.
class UnlockFeatureScreenView : public View<UnlockFeatureScreenView, UnlockFeatureScreenViewModel>
{
public:
	Ref<rooftop::Button> Button;
	Ref<Image> BodyImage;
	Ref<LocalizedLabel> HeaderText;
	Ref<LocalizedLabel> BodyText;
	Ref<LocalizedLabel> BottomText;

	DESCRIBED(UnlockFeatureScreenView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

class UnlockGadgetScreenView : public View<UnlockGadgetScreenView, UnlockGadgetScreenViewModel>
{
public:
	Ref<rooftop::Button> Button;
	Ref<Image> Icon;
	Ref<LocalizedLabel> Name;
	Ref<LocalizedLabel> Description;

	DESCRIBED(UnlockGadgetScreenView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

// The icon is paired directly, but the description needs a setter, since it combines a term with a
// count.
class UnlockSkinScreenView : public View<UnlockSkinScreenView, UnlockSkinScreenViewModel>
{
public:
	Ref<rooftop::Button> Button;
	Ref<SkinPicture> Icon;
	// Active just while there is a description to show.
	Ref<SceneObject> DescriptionWrapper;
	Ref<LocalizedLabel> Description;

	void SetDescriptionKey(const LocalizationId& term);

	DESCRIBED(UnlockSkinScreenView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

} // namespace rooftop

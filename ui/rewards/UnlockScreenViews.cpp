/*
 * Fills the unlock screens where a value needs more than a plain assignment. Ids may be missing, a
 * new name changes the layout around it, and a skin's description takes a number.
 */
#include "ui/rewards/UnlockScreenViews.h"

#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/Film.h"
#include "ui/widgets/SkinPicture.h"

namespace rooftop {

DESCRIBE_DERIVED(UnlockSkillScreenView, ViewBase, Button, SkillIcon, SkillName, VideoPlayer, HorizontalLayoutGroup)
DESCRIBE_DERIVED(UnlockFeatureScreenView, ViewBase, Button, BodyImage, HeaderText, BodyText, BottomText)
DESCRIBE_DERIVED(UnlockGadgetScreenView, ViewBase, Button, Icon, Name, Description)
DESCRIBE_DERIVED(UnlockSkinScreenView, ViewBase, Button, Icon, DescriptionWrapper, Description)

void UnlockSkillScreenView::SetSkillIcon(const SpriteAssetId& icon)
{
	if (!icon.IsMissingOrEmpty())
		SkillIcon->Sprite = icon;
}

void UnlockSkillScreenView::SetSkillName(const LocalizationId& name)
{
	if (name.IsMissingOrEmpty())
		return;
	SkillName->SetTerm(name);
	// A new name can have another width, so the group must be laid out again after the term is
	// set, not before.
	HorizontalLayoutGroup->Rebuild();
}

void UnlockSkinScreenView::SetDescriptionKey(const LocalizationId& term)
{
	// Without a term the whole wrapper goes, so a former description isn't left on screen.
	DescriptionWrapper->SetActive(!term.IsMissingOrEmpty());
	// DescriptionCount is a plain field that announces no change. It is read just here, so it has
	// to be set before DescriptionKey.
	if (!term.IsMissingOrEmpty())
		LocalizeExtensions::SetTermWithParams(*Description, LocalizedString(term), ViewModel()->DescriptionCount);
}

} // namespace rooftop

/*
 * Fills the description and the preview image of a skill panel, and hides either one when its
 * value is missing or empty.
 */
#include "ui/heroes/SkillPanelView.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillPanelView, ViewBase, SkillIcon, Name, Description, VideoPreview, ImagePreview, Combos)

void SkillPanelView::SetSkillDescription(const LocalizationId& description)
{
	SetShown(Description, !description.IsMissingOrEmpty());
	// The hidden label keeps its old term, whereas ImagePreview takes even an empty sprite.
	if (!description.IsMissingOrEmpty())
		Description->SetTerm(description);
}

void SkillPanelView::SetSkillPreviewImage(const SpriteAssetId& image)
{
	SetShown(ImagePreview, !image.IsMissingOrEmpty());
	ImagePreview->Sprite = image;
}

} // namespace rooftop

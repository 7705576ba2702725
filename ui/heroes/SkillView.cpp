/*
 * Shows one skill as a cell, tells the view model which cell stands for it, and colours the lines
 * that start at it. `SkillTreeView` adds the lines once the cells are placed, and unbinding
 * forgets them, so a reused cell doesn't colour those of its former skill.
 */
#include "ui/heroes/SkillView.h"

#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "ui/effects/AnimationExtensions.h"
#include "ui/heroes/SkillIconView.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillView, ViewBase, ActiveSkillFrame, ActiveSkillFrameBig, Button, SkillBackgroundFx,
	(SkillLevelUpAnimation, Optional), SkillUpgradeIndicator, SkillIconView, LevelTransform, LevelText,
	UnavailableSkillLinkColor, AvailableSkillLinkColor)

void SkillView::OnBind()
{
	BindChild(*SkillIconView, ViewModel()->SkillIconViewModel);
	OnClick(*Button, [this] { ViewModel()->Select.Execute(*this); });
	ViewModel()->ViewObject.Set(Object());
	ViewModel()->View.Set(*this);
}

void SkillView::SetLevel(int level)
{
	LevelText->SetNumber(level);
	LevelTransform->SetActive(false);
}

void SkillView::SetIsSelected(bool isSelected)
{
	// `IsObtained` is not shown by itself but read here, so it has to be set before `IsSelected`.
	const bool isObtained = ViewModel()->IsObtained.Value();
	ActiveSkillFrame->SetActive(isSelected && !isObtained);
	ActiveSkillFrameBig->SetActive(isSelected && isObtained);
}

void SkillView::SetIsMaxLevel(bool isMaxLevel)
{
	for (const Ref<Image>& link : _links)
		if (link)
			link->Color = isMaxLevel ? AvailableSkillLinkColor : UnavailableSkillLinkColor;
}

void SkillView::AddSkillLink(Image& link)
{
	_links.push_back(link);
	// A new line missed earlier changes of `IsMaxLevel`, so the colour is applied again, to all
	// lines.
	SetIsMaxLevel(ViewModel()->IsMaxLevel.Value());
}

void SkillView::PlayLevelUpAnimation()
{
	// Without the optional animation, or while the cell isn't running, the call does nothing.
	if (SkillLevelUpAnimation && IsRunning())
		Flows().Start(AnimationExtensions::PlayUnscaled(*SkillLevelUpAnimation));
}

// The cell rests on the first moment of its animation, wherever an earlier animation was left.
void SkillView::WhenEnabled()
{
	if (SkillLevelUpAnimation)
		AnimationExtensions::StopAtStart(*SkillLevelUpAnimation);
}

} // namespace rooftop

/*
 * Lays out the cards among which the player chooses a side mission, with a view model for each
 * card.
 */
#pragma once

#include "ui/battle/missions/SideMissionSelectionViewModel.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"

namespace rooftop {

class Image;
class Label;
class LocalizedLabel;

class SideMissionView : public View<SideMissionView, SideMissionViewModel>
{
public:
	// OnBind ties its click to the view model's Accept command.
	Ref<Button> AcceptButton;
	Ref<Image> Border;
	Ref<Image> ChainImage;
	Ref<Image> ChainTypeImage;
	Ref<LocalizedLabel> ChainNameLabel;
	Ref<LocalizedLabel> ChainDescriptionLabel;
	Ref<Label> CurrentProgress;
	Ref<SceneObject> ContinueMark;
	Ref<SceneObject> ReplayMark;

	// An empty text hides the label altogether.
	void SetCurrentProgress(const std::string& progress);
	// The marks exclude each other, and Base has none.
	void SetCardType(SideMissionCartType type);

	DESCRIBED(SideMissionView)

protected:
	void OnBind() override;
};

// The cards stand side by side.
class SideMissionSelectionView : public View<SideMissionSelectionView, SideMissionSelectionViewModel>
{
public:
	ViewList<SideMissionView> Cards;

	DESCRIBED(SideMissionSelectionView)
};

} // namespace rooftop

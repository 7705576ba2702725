/*
 * Fills a side mission's card and reports the player's choice: a click on the accept button sends
 * the chain's id to the view model.
 */
#include "ui/battle/missions/SideMissionSelectionView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(SideMissionView, ViewBase, AcceptButton, Border, ChainImage, ChainTypeImage, ChainNameLabel,
	ChainDescriptionLabel, CurrentProgress, ContinueMark, ReplayMark)
DESCRIBE_DERIVED(SideMissionSelectionView, ViewBase, Cards)

void SideMissionView::OnBind()
{
	// The id is read at the click, not at binding, so a later change counts.
	OnClick(*AcceptButton, [this] { ViewModel()->Accept.Execute(ViewModel()->ChainId.Value()); });
}

void SideMissionView::SetCurrentProgress(const std::string& progress)
{
	CurrentProgress->Text = progress;
	SetShown(CurrentProgress, !progress.empty());
}

void SideMissionView::SetCardType(SideMissionCartType type)
{
	// Both marks are set each time, so that none remains from the type before.
	SetShown(ContinueMark, type == SideMissionCartType::Continue);
	SetShown(ReplayMark, type == SideMissionCartType::Replay);
}

} // namespace rooftop

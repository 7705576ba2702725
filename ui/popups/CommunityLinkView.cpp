/*
 * Connects the popup's buttons to the commands of its view model and shows for each page either
 * the link or the mark of a visit. Both state setters go through ShowState and share one reward
 * label.
 */
#include "ui/popups/CommunityLinkView.h"

#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(CommunityLinkView, ViewBase, Close, LinkFacebookButton, LinkInstagramButton, CollectFacebookButton,
	CollectInstagramButton, RewardAmount, CollectWrapper)

void CommunityLinkView::OnBind()
{
	CommunityLinkViewModel& links = *ViewModel();
	OnClick(*Close, links.Close);
	OnClick(*LinkFacebookButton, links.OpenFacebookUrl);
	OnClick(*LinkInstagramButton, links.OpenInstagramUrl);
	OnClick(*CollectWrapper, links.CloseCollectWrapper);
}

void CommunityLinkView::SetFacebookLinkState(CommunityLinkState state)
{
	ShowState(state, LinkFacebookButton, CollectFacebookButton);
}

void CommunityLinkView::SetInstagramLinkState(CommunityLinkState state)
{
	ShowState(state, LinkInstagramButton, CollectInstagramButton);
}

void CommunityLinkView::ShowState(CommunityLinkState state, const Ref<Button>& link, const Ref<SceneObject>& mark)
{
	const bool isVisited = state == CommunityLinkState::Visited;
	SetShown(link, !isVisited);
	mark->SetActive(isVisited);
	// The second visited page, or a repeated state, finds the tag and leaves the text alone. So
	// "50" becomes "<b><s>50</s></b>" once and isn't wrapped again.
	if (isVisited && !RewardAmount->Text.starts_with("<b>")) // it is crossed out for good
		RewardAmount->Text = "<b><s>" + RewardAmount->Text + "</s></b>";
}

} // namespace rooftop

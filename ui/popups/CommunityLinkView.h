#pragma once

#include "ui/core/View.h"
#include "ui/popups/CommunityLinkViewModel.h"

namespace rooftop {

class Label;

class CommunityLinkView : public View<CommunityLinkView, CommunityLinkViewModel>
{
public:
	Ref<Button> Close;
	Ref<Button> LinkFacebookButton;
	Ref<Button> LinkInstagramButton;
	Ref<SceneObject> CollectFacebookButton;  // says that the page was visited
	Ref<SceneObject> CollectInstagramButton;
	Ref<Label> RewardAmount;
	Ref<Button> CollectWrapper;              // covers the popup until the player takes his reward

	void SetFacebookLinkState(CommunityLinkState state);
	void SetInstagramLinkState(CommunityLinkState state);

	DESCRIBED(CommunityLinkView)

protected:
	void OnBind() override;

private:
	void ShowState(CommunityLinkState state, const Ref<Button>& link, const Ref<SceneObject>& mark);
};

} // namespace rooftop

/*
 * Holds the state of two page links and the commands behind the popup's buttons.
 */
#pragma once

#include "metagame/core/OfferShowReason.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

enum class CommunityLinkState
{
	NotVisited = 0,
	Visited = 1,
};

// Offers links to the places where other players meet.
struct CommunityLinkViewModel : PopupViewModelBase
{
	Property<CommunityLinkState> FacebookLinkState;
	Property<CommunityLinkState> InstagramLinkState;
	Property<bool> IsCollectWrapperEnabled;
	// Isn't listed in SHOWN_WITH, so it is no part of what the view is given there. The type is
	// written with its namespace because the member has the same name.
	rooftop::OfferShowReason OfferShowReason = rooftop::OfferShowReason::Startup;
	ActionCommand CloseCollectWrapper;
	ActionCommand Close;
	ActionCommand OpenFacebookUrl;
	ActionCommand OpenInstagramUrl;

	SHOWN_WITH(PopupViewModelBase, FacebookLinkState, InstagramLinkState, (IsCollectWrapperEnabled, CollectWrapper))
};

} // namespace rooftop

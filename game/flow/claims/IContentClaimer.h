#pragma once

#include "engine/flow/Flow.h"

#include <functional>
#include <memory>

namespace rooftop {

struct IContent;

// Shows one kind of content that the player has got. A new one is a class in ContentClaimers.h and a line in
// FlowInstaller.cpp.
class IContentClaimer
{
public:
	virtual ~IContentClaimer() = default;

	// Ends at once for other kinds, else when the player is done with the window and with those that it leads to.
	// `onClaimed` may be empty; it isn't called where nothing shows.
	virtual Flow<> HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed) = 0;
};

} // namespace rooftop

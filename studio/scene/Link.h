#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/scene/Component.h"

namespace rooftop {

// An address that a button opens, in the browser or in the app that the phone chooses for it.
class Link : public Component, public ClipListener
{
public:
	std::string Url;

	void OpenUrl();

	CALLED_BY_CONTENT(OpenUrl)
	DESCRIBED(Link)
};

} // namespace rooftop

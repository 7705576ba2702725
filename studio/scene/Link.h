#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// An address that a button opens, in the browser or in the app that the phone chooses for it.
class Link : public Component
{
public:
	std::string Url;

	void OpenUrl() const;

	DESCRIBED(Link)
};

} // namespace rooftop

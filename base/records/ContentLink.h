#pragma once

#include "base/records/Describe.h"

#include <string>

namespace rooftop {

// A text in content that stands for something else: an asset, or an object of the same scene template. The
// reader can't know them; whoever loads sets the member once all that may be named exists.
struct ContentLink
{
	const Description* Type; // Shape::Asset or Shape::Reference; `Type->Element` is what the member wants to see
	void* Member;            // for `Type->Asset->Set`, or an AnyRef
	std::string Name;
};

} // namespace rooftop

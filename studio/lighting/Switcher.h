#pragma once

#include "engine/scene/Component.h"

#include <utility>

namespace rooftop {

// Blends one thing of a scene between two presets of it.
template<class Preset>
class Switcher : public Component
{
public:
	void Prepare(Preset prev, Preset next)
	{
		_prev = std::move(prev);
		_next = std::move(next);
	}

	// Shows how far the blend is, from 0 to 1.
	virtual void SetVisual(float val) = 0;

protected:
	Preset _prev;
	Preset _next;
};

} // namespace rooftop

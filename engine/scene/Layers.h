#pragma once

#include "engine/scene/LayerMask.h"

#include <initializer_list>
#include <string>
#include <string_view>

namespace rooftop {

// The names of the layers that objects stand on, as the engine's settings list them.
class Layers
{
public:
	static Layers& Current();

	void SetNames(List<std::string> names);
	int Count() const { return _names.Count(); }

	// An unknown name is an error.
	Layer Find(std::string_view name) const;
	LayerMask Mask(std::initializer_list<std::string_view> names) const;

	// All but "Ignore Raycast", whom only those find who ask for it.
	LayerMask SeenByDefault() const { return _seenByDefault; }

	const std::string& NameOf(Layer layer) const { return _names[static_cast<int>(layer)]; }

private:
	List<std::string> _names = {"Default"};
	LayerMask _seenByDefault = LayerMask::Everything;
};

} // namespace rooftop

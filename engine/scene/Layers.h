#pragma once

#include "engine/scene/LayerMask.h"
#include "engine/scene/NameList.h"

namespace rooftop {

// The names of the layers that objects stand on, as the engine's settings list them.
class Layers : public NameList<Layer>
{
public:
	static Layers& Current();

	Layers() : NameList("layer", {"Default"}) {}

	void SetNames(List<std::string> names);

	// All layers but "Ignore Raycast", whose objects are found only by searches that ask for them.
	LayerMask SeenByDefault() const { return _seenByDefault; }

private:
	LayerMask _seenByDefault = LayerMask::Everything;
};

} // namespace rooftop

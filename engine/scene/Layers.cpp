/*
 * Holds the layer names of the current context and derives from them which layers a search sees by
 * default.
 */
#include "engine/scene/Layers.h"

#include "base/Context.h"

namespace rooftop {

constinit const Description ValueDescription<LayerMask>::Info =
	DescribeWord<LayerMask>("layers", MaskForm<Layers, LayerMask>);

Layers& Layers::Current() { return Context::Current().Get<Layers>(); }

void Layers::SetNames(List<std::string> names)
{
	_names = std::move(names);
	// Starts from all layers again, so that an exception from earlier names doesn't outlast them.
	_seenByDefault = LayerMask::Everything;
	for (int layer = 0; layer < _names.Count(); ++layer)
		if (_names[layer] == "Ignore Raycast")
			_seenByDefault = ~LayerMask(static_cast<Layer>(layer));
}

} // namespace rooftop

#include "engine/scene/Layers.h"

#include "base/Context.h"
#include "base/Errors.h"

namespace rooftop {

Layers& Layers::Current() { return Context::Current().Get<Layers>(); }

void Layers::SetNames(List<std::string> names)
{
	_names = std::move(names);
	_seenByDefault = LayerMask::Everything;
	for (int layer = 0; layer < _names.Count(); ++layer)
		if (_names[layer] == "Ignore Raycast")
			_seenByDefault = ~LayerMask(static_cast<Layer>(layer));
}

Layer Layers::Find(std::string_view name) const
{
	for (int layer = 0; layer < _names.Count(); ++layer)
		if (_names[layer] == name)
			return static_cast<Layer>(layer);
	throw KeyNotFoundException("There is no layer named \"" + std::string(name) + "\".");
}

LayerMask Layers::Mask(std::initializer_list<std::string_view> names) const
{
	LayerMask mask;
	for (std::string_view name : names)
		mask = mask | Find(name);
	return mask;
}

} // namespace rooftop

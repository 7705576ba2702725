#include "engine/scene/Layers.h"

#include "base/Context.h"
#include "base/Errors.h"

namespace rooftop {

Layers& Layers::Current() { return Context::Current().Get<Layers>(); }

int Layers::Find(std::string_view name) const
{
	for (int layer = 0; layer < _names.Count(); ++layer)
		if (_names[layer] == name)
			return layer;
	throw KeyNotFoundException("There is no layer named \"" + std::string(name) + "\".");
}

int Layers::Mask(std::initializer_list<std::string_view> names) const
{
	unsigned mask = 0;
	for (std::string_view name : names)
		mask |= 1u << Find(name);
	return static_cast<int>(mask);
}

} // namespace rooftop

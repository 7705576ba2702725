#pragma once

namespace rooftop {

// The root of everything whose kind is told at run time: rewards, prices, components, states, skills.
// A class has it once among its bases; plain interfaces beside it don't derive from it.
class Polymorphic
{
public:
	virtual ~Polymorphic() = default;
};

} // namespace rooftop

#include "ui/core/Shown.h"

namespace rooftop {

void BindAll(std::span<const ShownMember> members, void* view, Bindings& bindings)
{
	for (const ShownMember& shown : members)
		shown.Bind(shown.Member, {view, shown.Tell}, bindings);
}

} // namespace rooftop

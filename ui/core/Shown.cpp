/*
 * Binds the listed members of a view model to a view, and switches scene objects on or off for
 * bool values.
 */
#include "ui/core/Shown.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

void BindAll(std::span<const ShownMember> members, void* view, Bindings& bindings)
{
	// Each listener holds the bare `view` pointer, which must stay valid while `bindings` last.
	for (const ShownMember& shown : members)
		shown.Bind(shown.Member, {view, shown.Tell}, bindings);
}

void SetShown(const Ref<SceneObject>& part, bool isShown) { part->SetActive(isShown); }

void SetShown(const List<Ref<SceneObject>>& parts, bool areShown)
{
	for (const Ref<SceneObject>& part : parts)
		part->SetActive(areShown);
}

} // namespace rooftop

/*
 * Copies in two passes: first the whole tree of objects and empty components is made, with each
 * original noted beside its twin, then the components get their values. Since all twins exist by
 * then, a reference can lead to any of them, whatever the order.
 */
#include "engine/scene/ObjectCopier.h"

#include <algorithm>

namespace rooftop {

std::unique_ptr<SceneObject> ObjectCopier::Copy(const SceneObject& original)
{
	ObjectCopier copier(original);
	copier.Fill(copier.Count());
	return copier.Take();
}

// `_copy` is declared after the lists that `MakeTwin` fills, so they exist when it runs here.
// Sorting waits until all twins are noted, and `Lead` relies on it.
ObjectCopier::ObjectCopier(const SceneObject& original) : _copy(MakeTwin(original))
{
	std::ranges::sort(_referred, {}, &Twins::Key);
}

void ObjectCopier::Fill(std::size_t count)
{
	// Never goes past the last component: with 8 of 10 filled, a count of 5 fills 2.
	for (std::size_t end = std::min(_filledCount + count, Count()); _filledCount < end; ++_filledCount)
	{
		auto [original, copy] = _components[_filledCount];
		// Offsets in a description count from the start of the whole object, which these casts
		// find. Passing `this` brings the references to `Lead`.
		CopyInto(original->Kind(), dynamic_cast<void*>(copy), dynamic_cast<const void*>(original), this);
	}
}

std::unique_ptr<SceneObject> ObjectCopier::MakeTwin(const SceneObject& original)
{
	std::unique_ptr<SceneObject> copy(new SceneObject(original._name));
	copy->_isActive = original._isActive;
	copy->_layer = original._layer;
	copy->_tag = original._tag;
	copy->_local = original._local;
	Note(original, *copy);

	copy->_components.reserve(original._components.size());
	for (const std::unique_ptr<Component>& component : original._components)
	{
		if (component->IsGone())
			continue;
		Component& twin = copy->Add(component->Kind());
		twin._isEnabled = component->_isEnabled;
		Note(*component, twin);
		_components.emplace_back(component.get(), &twin);
	}
	for (const SceneObject& child : original.Children())
		copy->Attach(MakeTwin(child));
	return copy;
}

void ObjectCopier::Note(const Referable& original, const Referable& copy)
{
	// Without a key, no reference can be matched to the original, so there is nothing to note.
	if (const void* key = AnyRef::KeyOf(original))
		_referred.push_back({key, &original, &copy});
}

void ObjectCopier::Lead(AnyRef& reference, const Description&)
{
	auto found = std::ranges::lower_bound(_referred, reference.Key(), {}, &Twins::Key);
	// A key that isn't found belongs to something outside the copy, and the reference stays as it
	// is.
	if (found != _referred.end() && found->Key == reference.Key())
		reference.LeadToCopy(*found->Original, *found->Copy);
}

} // namespace rooftop

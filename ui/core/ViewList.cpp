/*
 * Finds and removes the views of a list by their view models. Removed views go back to the factory
 * of the view above the list.
 */
#include "ui/core/ViewList.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

bool AnyViewList::IsOf(const Ref<ViewBase>& view, const ViewModelBase& item)
{
	// Compares addresses, so an equal but different view model doesn't match.
	return view && view->_viewModel.get() == &item;
}

ViewBase* AnyViewList::Find(const ViewModelBase& item) const
{
	auto found = std::ranges::find_if(_views, [&](const Ref<ViewBase>& view) { return IsOf(view, item); });
	return found == _views.end() ? nullptr : found->Get();
}

void AnyViewList::Remove(const ViewModelBase& item)
{
	auto found = std::ranges::find_if(_views, [&](const Ref<ViewBase>& view) { return IsOf(view, item); });
	if (found != _views.end())
		RemoveAt(found - _views.begin());
}

void AnyViewList::Clear()
{
	while (!_views.empty())
		RemoveAt(_views.size() - 1);
}

void AnyViewList::RemoveAt(std::size_t index)
{
	// This copy keeps the reference after the erasure. Removing index 1 of three moves the last
	// view to 1, which is why loops that remove go backwards.
	const Ref<ViewBase> view = _views[index];
	_views.erase(_views.begin() + static_cast<std::ptrdiff_t>(index));
	if (view)
		Factory().Release(view);
}

IComponentViewFactory& AnyViewList::Factory() const
{
	// Needs a view among the parents whose `Construct` has run.
	return *(*this)->FindInParents<ViewBase>()->ComponentFactory;
}

} // namespace rooftop

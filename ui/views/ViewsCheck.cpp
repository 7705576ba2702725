#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/animation/ClipListener.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/WrittenObject.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/ObjectTemplate.h"
#include "ui/core/NotificationViewBase.h"
#include "ui/core/ViewBase.h"
#include "ui/core/WindowBase.h"
#include "ui/views/ViewsConfig.h"

#include <set>

namespace rooftop {

namespace {

AnyRef* FindEmptyPart(const Member& part, const Component& whole)
{
	if (part.Type->Shape != Shape::Reference)
		return nullptr;
	const char* start = static_cast<const char*>(dynamic_cast<const void*>(&whole));
	auto* reference = reinterpret_cast<AnyRef*>(const_cast<char*>(start) + part.Offset);
	return reference->IsSet() ? nullptr : reference;
}

// Leads the reference to the object, or to its component of the type that the reference declares.
bool Lead(AnyRef& reference, const Description& wanted, SceneObject& object)
{
	if (&wanted == &RecordOf<SceneObject>::Info)
		return reference.SetUntyped(&object, object), true;
	Component* component = object.Find(wanted);
	if (component)
		reference.SetUntyped(component->SeenAs(wanted), *component);
	return component;
}

// Leads the reference to the nearest object below that bears the part's name. What stands in another whole belongs to that.
bool LeadToNamesake(AnyRef& reference, const Member& part, SceneObject& top)
{
	std::vector<SceneObject*> level{&top};
	while (!level.empty())
	{
		std::vector<SceneObject*> next;
		for (SceneObject* object : level)
			for (SceneObject& child : object->Children())
			{
				if (child.Name() == part.Name && Lead(reference, *part.Type->Element, child))
					return true;
				if (!child.Find<ViewPart>())
					next.push_back(&child);
			}
		level = std::move(next);
	}
	return false;
}

// Parts that a template doesn't name are found by their names, and those named like their type also beside the whole.
// Answers what is missing.
std::string FillPartsOf(Component& whole)
{
	std::string missing;
	for (const Member& part : AllMembers(whole.Kind()))
	{
		AnyRef* reference = FindEmptyPart(part, whole);
		if (!reference || LeadToNamesake(*reference, part, whole.Object()))
			continue;
		const Description& wanted = *part.Type->Element;
		if (wanted.Name == part.Name && Lead(*reference, wanted, whole.Object()))
			continue;
		if (!part.IsOptional)
			missing.append(missing.empty() ? "" : ", ").append(part.Name);
	}
	return missing;
}

std::string PathBelow(const Asset& asset, const SceneObject& object)
{
	return &object == asset.Object.get() ? "" : object.Path().substr(asset.Object->Name().size() + 1);
}

const SceneObject* FindBelow(const SceneObject& object, std::string_view name)
{
	for (const SceneObject& child : object.Children())
		if (const SceneObject* found = child.Name() == name ? &child : FindBelow(child, name))
			return found;
	return nullptr;
}

// Finds where the whole is written: in the asset, or in a template that its object is like.
const Owned<Component>* FindWrittenComponent(const Component& whole, const Asset& asset, const AssetLibrary& loaded)
{
	for (const ObjectTemplate* object : FindWritten(loaded, asset, PathBelow(asset, whole.Object())))
		for (const Owned<Component>& component : object->Components)
			if (component && &KindOf(*component) == &whole.Kind())
				return &component;
	return nullptr;
}

template<class T>
void CheckAll(const AssetLibrary& loaded, const Asset& asset, ContentReader& reader)
{
	for (T* whole : asset.Object->FindAllInChildren<T>())
	{
		const std::string missing = FillPartsOf(*whole);
		if (missing.empty())
			continue;
		// If there is an object of that name, it lacks the expected component, and the template that it is like may have lost it.
		const SceneObject* namesake = FindBelow(whole->Object(), missing.substr(0, missing.find(',')));
		const std::string message = Format("{0} lacks parts of its {1}: {2}.{3}", whole->Object().Path(), whole->Kind().Name,
			missing, HintAtOrigin(loaded, asset, PathBelow(asset, namesake ? *namesake : whole->Object()), reader));
		if (const Owned<Component>* written = FindWrittenComponent(*whole, asset, loaded))
			reader.Refuse(*written, message);
		else
			reader.Refuse(*asset.Kind, asset.Record.get(), message);
	}
}

// The game can only open windows that are listed, or that stand inside a listed one.
void CheckAreListed(const ViewsConfig& views, const AssetLibrary& loaded, ContentReader& reader)
{
	std::set<const TypeKey*> listed;
	for (const auto* list : {&views.Screens, &views.Popups, &views.Notifications, &views.Components})
		for (const std::shared_ptr<const ViewBase>& view : *list)
			if (view)
				for (const ViewBase* part : view->Object().FindAllInChildren<ViewBase>())
					listed.insert(&part->ModelType());
	for (const Asset& asset : loaded.Assets)
	{
		const auto* view = asset.Object ? asset.Object->Find<ViewBase>() : nullptr;
		const bool isWindow = dynamic_cast<const WindowBase*>(view) || dynamic_cast<const NotificationViewBase*>(view);
		if (isWindow && !listed.contains(&view->ModelType()))
			reader.Refuse(views, Format("{0} is a window, and no list here names it.", asset.Name));
	}
}

// Views move and measure objects on the canvas, so each of them needs a place.
void CheckPlaces(const SceneObject& object, const Asset& asset, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const SceneObject& child : object.Children())
	{
		if (object.Find<Rectangle>() && !child.Find<Rectangle>())
			if (const auto written = FindWritten(loaded, asset, PathBelow(asset, child)); !written.empty())
				reader.Refuse(written.back()->Place, Format("{0} stands on the canvas and needs one.{1}", child.Path(),
					HintAtOrigin(loaded, asset, PathBelow(asset, object), reader)));
		CheckPlaces(child, asset, loaded, reader);
	}
}

void CheckCalls(const Asset& asset, ContentReader& reader)
{
	for (const Button* button : asset.Object->FindAllInChildren<Button>())
		for (const AuthoredCall& call : button->Calls)
			if (!call.Target || !ClipListener::IsHeard(*call.Target, call.Method))
				reader.AddError(*asset.Kind, asset.Record.get(),
					Format("{0} calls {1}, which nobody there has.", button->Object().Path(), call.Method));
}

// A view whose template lacks a part would fail when it is first shown, a list or joystick when it is
// touched.
void CheckViews(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ViewsConfig* views : loaded.All<ViewsConfig>())
		CheckAreListed(*views, loaded, reader);
	for (const Asset& asset : loaded.Assets)
	{
		if (!asset.Object)
			continue;
		CheckAll<ViewPart>(loaded, asset, reader);
		CheckAll<PointerEvents>(loaded, asset, reader);
		CheckPlaces(*asset.Object, asset, loaded, reader);
		CheckCalls(asset, reader);
	}
}

const ContentCheck check(&CheckViews);

} // namespace

} // namespace rooftop

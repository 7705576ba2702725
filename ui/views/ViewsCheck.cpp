#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/animation/ClipListener.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/canvas/Button.h"
#include "ui/core/ViewBase.h"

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

template<class T>
void CheckAll(const Asset& asset, ContentReader& reader)
{
	for (T* whole : asset.Object->FindAllInChildren<T>())
		if (std::string missing = FillPartsOf(*whole); !missing.empty())
			reader.AddError(*asset.Kind, asset.Record.get(), Format("{0} lacks parts of its {1}: {2}.",
				whole->Object().Path(), whole->Kind().Name, missing));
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
	for (const Asset& asset : loaded.Assets)
	{
		if (!asset.Object)
			continue;
		CheckAll<ViewPart>(asset, reader);
		CheckAll<PointerEvents>(asset, reader);
		CheckCalls(asset, reader);
	}
}

const ContentCheck check(&CheckViews);

} // namespace

} // namespace rooftop

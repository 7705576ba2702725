#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/canvas/PointerEvents.h"
#include "ui/core/ViewBase.h"

namespace rooftop {

namespace {

bool IsMissing(const Member& part, const Component& whole)
{
	if (part.IsOptional || part.Type->Shape != Shape::Reference)
		return false;
	const char* start = static_cast<const char*>(dynamic_cast<const void*>(&whole));
	return !reinterpret_cast<const AnyRef*>(start + part.Offset)->IsSet();
}

std::string PartsMissingIn(const Component& whole)
{
	std::string missing;
	for (const Member& part : AllMembers(whole.Kind()))
		if (IsMissing(part, whole))
			missing.append(missing.empty() ? "" : ", ").append(part.Name);
	return missing;
}

template<class T>
void CheckAll(const Asset& asset, ContentReader& reader)
{
	for (const T* whole : asset.Object->FindAllInChildren<T>())
		if (std::string missing = PartsMissingIn(*whole); !missing.empty())
			reader.AddError(*asset.Kind, asset.Record.get(), Format("{0} lacks parts of its {1}: {2}.",
				whole->Object().Path(), whole->Kind().Name, missing));
}

// A view whose template lacks a part would fail when it is first shown, a list or joystick when it is
// touched.
void CheckViews(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const Asset& asset : loaded.Assets)
	{
		if (!asset.Object)
			continue;
		CheckAll<ViewBase>(asset, reader);
		CheckAll<PointerEvents>(asset, reader);
	}
}

const ContentCheck check(&CheckViews);

} // namespace

} // namespace rooftop

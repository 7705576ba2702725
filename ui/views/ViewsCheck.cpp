#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "ui/core/ViewBase.h"

namespace rooftop {

namespace {

bool IsMissing(const Member& part, const ViewBase& view)
{
	if (part.IsOptional || part.Type->Shape != Shape::Reference)
		return false;
	const char* start = static_cast<const char*>(dynamic_cast<const void*>(&view));
	return !reinterpret_cast<const AnyRef*>(start + part.Offset)->IsSet();
}

std::string PartsMissingIn(const ViewBase& view)
{
	std::string missing;
	for (const Member& part : AllMembers(view.Kind()))
		if (IsMissing(part, view))
			missing.append(missing.empty() ? "" : ", ").append(part.Name);
	return missing;
}

// A view whose template lacks a part would fail when it is first shown.
void CheckViews(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const Asset& asset : loaded.Assets)
	{
		if (!asset.Object)
			continue;
		for (const ViewBase* view : asset.Object->FindAllInChildren<ViewBase>())
			if (std::string missing = PartsMissingIn(*view); !missing.empty())
				reader.AddError(*asset.Kind, asset.Record.get(),
					Format("{0} lacks parts of its {1}: {2}.", view->Object().Path(), view->Kind().Name, missing));
	}
}

const ContentCheck check(&CheckViews);

} // namespace

} // namespace rooftop

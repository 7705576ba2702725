/*
 * Lists the component kinds that can be created but that no loaded asset holds, and expects that
 * list to be empty. The static check fills the shared set while Load runs, so the set may be read
 * only afterwards.
 */
#include "base/Context.h"
#include "base/records/Describe.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentFolder.h"

#include <set>

using namespace rooftop;

namespace {

std::set<const Description*> used;

const ContentCheck collector([](const Assets&, const AssetLibrary& loaded, ContentReader&) {
	for (const Asset& asset : loaded.Assets)
		if (asset.Object)
			for (const Component* component : asset.Object->FindAllInChildren<Component>())
				for (const Description* kind = &component->Kind(); kind; kind = kind->Record->Base)
					used.insert(kind);
});

} // namespace

TEST(Unused, X)
{
	Context fresh;
	Assets::Current().Load(FindContentFolder());
	std::string all;
	for (const Description* kind : AllKinds())
	{
		bool isComponent = false;
		for (const Description* base = kind; base; base = base->Record->Base)
			isComponent |= base == &RecordOf<Component>::Info;
		if (isComponent && kind->Record->Create && !used.contains(kind))
			all += std::string(kind->Name) + " ";
	}
	EXPECT_EQ(all, "");
}

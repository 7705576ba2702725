/*
 * Collects the names of all loaded texts as the content "file of text", and ties the entries of
 * Snapshots to them by a rule.
 */
#include "game/core/GameSnapshotConfiguration.h"

#include "engine/assets/Asset.h"
#include "engine/assets/ContentRule.h"

namespace rooftop {

static const ContentNames texts("file of text", nullptr, [](const AssetLibrary& loaded, ContentNames::Set& names) {
	for (const auto& [name, text] : loaded.Texts)
		names.insert(name);
});

DESCRIBE(GameSnapshotConfiguration, Snapshots)
RULE(GameSnapshotConfiguration, Snapshots, Names("file of text"))

} // namespace rooftop

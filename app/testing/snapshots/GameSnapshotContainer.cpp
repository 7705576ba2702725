/*
 * Reads a snapshot from a text file of the content and can pass it on to the loader. The text is
 * found by its Asset name and converted anew at each call. A missing file ends in a
 * KeyNotFoundException.
 */
#include "app/testing/snapshots/GameSnapshotContainer.h"

#include "app/testing/snapshots/GameSnapshotConverter.h"
#include "app/testing/snapshots/GameSnapshotLoader.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(GameSnapshotContainer, Asset)
RULE(GameSnapshotContainer, Asset, Names("file of text"))

GameSnapshot GameSnapshotContainer::Snapshot() const
{
	const std::string* text = Assets::Current().FindText(Asset);
	if (!text)
		throw KeyNotFoundException(Format("The content has no snapshot {0}.", Key()));
	return GameSnapshotConverter::Convert(*text, Asset);
}

void GameSnapshotContainer::UploadToStorage(GameSnapshotLoader& loader) const { loader.Upload(Snapshot()); }

} // namespace rooftop

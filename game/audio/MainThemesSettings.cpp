/*
 * Looks up the authored music and mixes: a theme gives its clip, a mix type its snapshot, and a
 * window name the mix type it asks for. The first two searches throw when nothing fits, while the
 * last one returns nothing instead. Check runs the throwing search for each described name of both
 * enums, so a gap shows up there and not at the first request.
 */
#include "game/audio/MainThemesSettings.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioMixer.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(MusicThemeData, theme, clip)
DESCRIBE(MixerSnapshotData, mixerSnapshotType, AudioMixerSnapshot, ViewNames)
RULE(MixerSnapshotData, AudioMixerSnapshot, Needed())
RULE(MixerSnapshotData, ViewNames, Names("window"))
DESCRIBE(MainThemesSettings, SwitchThemeFadeOutDuration, SwitchThemeFadeInDuration, MusicThemeDataSet, MixerSnapshotForScreen,
	SwitchThemeDelay, SnapshotTransitionDuration, ThemeVolume, SnapshotReplacementDelay)

namespace {

template<class Entry, class Kind>
const Entry& FirstOf(const List<Entry>& entries, Kind Entry::*member, Kind kind)
{
	// The first match wins, so a later entry of the same kind is not reached.
	const auto found = std::ranges::find(entries, kind, member);
	if (found == entries.end())
		throw InvalidOperationException(Format("There is no {0} {1}.", DescriptionOf<Kind>()->Name, kind));
	return *found;
}

template<class Entry, class Kind>
void CheckAll(const List<Entry>& entries, Kind Entry::*member)
{
	// Goes by the described names, so a value left out of its ENUM line isn't checked.
	for (const EnumName& name : DescriptionOf<Kind>()->Names)
		FirstOf(entries, member, static_cast<Kind>(name.Value));
}

} // namespace

const std::shared_ptr<const AudioClip>& MainThemesSettings::GetAudioClip(MusicTheme theme) const
{
	return FirstOf(MusicThemeDataSet, &MusicThemeData::theme, theme).clip;
}

const std::shared_ptr<const AudioMixerSnapshot>& MainThemesSettings::GetAudioMixerSnapshot(MixerSnapshotType type) const
{
	return FirstOf(MixerSnapshotForScreen, &MixerSnapshotData::mixerSnapshotType, type).AudioMixerSnapshot;
}

std::optional<MixerSnapshotType> MainThemesSettings::FindMixerSnapshotForScreen(const std::string& viewName) const
{
	// A window listed under two mixes gets the one authored first.
	for (const MixerSnapshotData& snapshot : MixerSnapshotForScreen)
		if (std::ranges::count(snapshot.ViewNames, viewName))
			return snapshot.mixerSnapshotType;
	return {};
}

void MainThemesSettings::Check() const
{
	CheckAll(MusicThemeDataSet, &MusicThemeData::theme);
	CheckAll(MixerSnapshotForScreen, &MixerSnapshotData::mixerSnapshotType);
}

} // namespace rooftop

/*
 * Plays one theme at a time through a single AudioSource, and blends the mix between snapshots. A
 * new theme fades the old clip out, swaps the clip and fades the new one in, all through one tween
 * member, so the latest request wins. The mix is the type asked for, unless the map of
 * replacements has another for it. Construct must come before themes or mixes are asked for, since
 * both read the settings.
 */
#include "game/audio/music/MusicManager.h"

#include "base/container/Container.h"
#include "engine/audio/AudioMixer.h"
#include "engine/audio/AudioSource.h"
#include "engine/preferences/Preferences.h"
#include "game/audio/MainThemesSettings.h"
#include "studio/routines/CoroutineExtention.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(MusicManager, Component, AudioSource, Music)

namespace {

constexpr std::string_view MusicKey = "Music";

Tween FadeTo(AudioSource& music, float volume, float seconds)
{
	auto setVolume = [](AudioSource& source, float now) { source.Volume = now; };
	return Tween::To(music, &AudioSource::Volume, setVolume, volume, seconds).SetUnscaled();
}

} // namespace

void MusicManager::Construct(const MainThemesSettings& settings)
{
	_settings = &settings;
	// This snapshot is only noted and not blended to, so a first request that leads to the same
	// one does nothing.
	_currentSnapshot = settings.GetAudioMixerSnapshot(_currentSnapshotType);
}

// Also writes the choice back, so the default of true is stored at the first start.
void MusicManager::WhenStarted() { SetEnabled(Enabled()); }

bool MusicManager::Enabled() const { return Preferences::Current().Encrypted.GetBool(MusicKey, true); }

void MusicManager::SetEnabled(bool isEnabled)
{
	Preferences::Current().Encrypted.SetBool(MusicKey, isEnabled);
	SetIsMuted(!isEnabled);
}

void MusicManager::SetIsMuted(bool isMuted)
{
	// The mixer is touched only when the state changes. As _isMuted starts false, starting with
	// music enabled leaves the mixer alone.
	if (std::exchange(_isMuted, isMuted) != isMuted)
		Music.SetMuted(isMuted);
}

// A theme that is just fading out comes back from there.
void MusicManager::SetAudio(MusicTheme theme)
{
	// The test for a clip lets the first request through: _theme is Default from the beginning,
	// even while the source has nothing to play.
	if (std::exchange(_theme, theme) == theme && AudioSource->Clip)
		return;
	const std::shared_ptr<const AudioClip>& clip = _settings->GetAudioClip(theme);
	_switchTheme.Kill();
	if (AudioSource->Clip && AudioSource->Clip != clip)
		_switchTheme = FadeTo(*AudioSource, 0, _settings->SwitchThemeFadeOutDuration).OnComplete([this, clip] { FadeIn(clip); });
	else
		FadeIn(clip);
}

void MusicManager::FadeIn(const std::shared_ptr<const AudioClip>& clip)
{
	// Play is called only for a new clip, so a returning one goes on instead of starting over.
	if (std::exchange(AudioSource->Clip, clip) != clip)
		AudioSource->Play();
	_switchTheme = FadeTo(*AudioSource, _settings->ThemeVolume, _settings->SwitchThemeFadeInDuration);
}

void MusicManager::SetMixerSnapshot(MixerSnapshotType type)
{
	_currentSnapshotType = type;
	BlendToCurrentSnapshot();
}

void MusicManager::AddMixerSnapshotReplacement(MixerSnapshotType type, MixerSnapshotType replacement)
{
	if (_replacements.Contains(type))
		return;
	_replacements.Add(type, replacement);
	BlendToCurrentSnapshot();
}

void MusicManager::RemoveMixerSnapshotReplacement(MixerSnapshotType replacement)
{
	// Searches by value, since the caller passes the replacement and not the type it stands in
	// for.
	const auto replaced = std::ranges::find(_replacements, replacement, [](const auto& entry) { return entry.second; });
	const MixerSnapshotType type = replaced == _replacements.end() ? MixerSnapshotType::Default : replaced->first;
	_replacements.Remove(type);
	BlendToCurrentSnapshot();
}

void MusicManager::BlendToCurrentSnapshot()
{
	// Replacements aren't chained: with Default to Sea and Sea to Cutscene, a request for Default
	// gives Sea.
	const MixerSnapshotType* replacement = _replacements.Find(_currentSnapshotType);
	const auto& target = _settings->GetAudioMixerSnapshot(replacement ? *replacement : _currentSnapshotType);
	if (target == _currentSnapshot)
		return;
	// _currentSnapshot names the target as soon as the blend begins, so asking for the same mix
	// again doesn't restart it. The lambda shares ownership of both snapshots for as long as it
	// runs.
	auto blend = [from = std::exchange(_currentSnapshot, target), to = target](float part) {
		AudioMixerSnapshot::ShowBetween(*from, *to, part);
	};
	_snapshotTransition.Start(
		CoroutineExtention::StartLerp(_settings->SnapshotTransitionDuration, blend, {}, true));
}

} // namespace rooftop

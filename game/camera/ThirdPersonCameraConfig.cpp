/*
 * Supplies the three orbits of a rig, as authored or as kept in the device's preferences, and
 * saves them under the same keys. `LoadConfigsFromPrefs` governs both directions: without it the
 * preferences are neither read nor changed. The two free functions blend orbits, treating each
 * height and radius separately.
 */
#include "game/camera/ThirdPersonCameraConfig.h"

#include "engine/preferences/Preferences.h"

#include <string>

namespace rooftop {

DESCRIBE(ThirdPersonCameraConfig, LoadConfigsFromPrefs, TopOrbit, MiddleOrbit, BottomOrbit)

namespace {

// The spelling is part of the saved data: under a changed key nothing saved is found, and the
// authored orbit returns.
const std::string TopOrbitKey = "CameratopOrbit", MiddleOrbitKey = "CameramiddleOrbit",
	BottomOrbitKey = "CamerabottomOrbit";

CameraOrbit Load(const std::string& key, const CameraOrbit& authored)
{
	const PreferenceEntries& kept = Preferences::Current().Encrypted;
	// Each number falls back by itself: if only a height is kept, the radius is still the authored
	// one.
	return {kept.GetFloat(key + "_height", authored.Height), kept.GetFloat(key + "_radius", authored.Radius)};
}

void Save(const std::string& key, const CameraOrbit& orbit)
{
	PreferenceEntries& kept = Preferences::Current().Encrypted;
	kept.SetFloat(key + "_height", orbit.Height);
	kept.SetFloat(key + "_radius", orbit.Radius);
}

CameraOrbit Between(const CameraOrbit& from, const CameraOrbit& to, float part)
{
	return {Lerp(from.Height, to.Height, part), Lerp(from.Radius, to.Radius, part)};
}

CameraOrbit Closer(const CameraOrbit& from, const CameraOrbit& to, float step)
{
	// With a step of 0.5, a height going from 2 to 4 becomes 2.5, while a radius going from 3 to
	// 3.2 arrives at once.
	return {MoveTowards(from.Height, to.Height, step), MoveTowards(from.Radius, to.Radius, step)};
}

} // namespace

CameraOrbits ThirdPersonCameraConfig::Orbits() const
{
	if (!LoadConfigsFromPrefs)
		return {TopOrbit, MiddleOrbit, BottomOrbit};
	return {Load(TopOrbitKey, TopOrbit), Load(MiddleOrbitKey, MiddleOrbit), Load(BottomOrbitKey, BottomOrbit)};
}

void ThirdPersonCameraConfig::SaveOrbits(const CameraOrbits& orbits) const
{
	if (!LoadConfigsFromPrefs)
		return;
	Save(TopOrbitKey, orbits.Top);
	Save(MiddleOrbitKey, orbits.Middle);
	Save(BottomOrbitKey, orbits.Bottom);
}

CameraOrbits Lerp(const CameraOrbits& from, const CameraOrbits& to, float part)
{
	return {Between(from.Top, to.Top, part), Between(from.Middle, to.Middle, part), Between(from.Bottom, to.Bottom, part)};
}

CameraOrbits MoveTowards(const CameraOrbits& from, const CameraOrbits& to, float step)
{
	return {Closer(from.Top, to.Top, step), Closer(from.Middle, to.Middle, step), Closer(from.Bottom, to.Bottom, step)};
}

} // namespace rooftop

/*
 * Starts the wall clock at a stored time, then sets it anew in each frame's input phase from the
 * time that the frames have taken.
 */
#include "app/player/PhoneClock.h"

#include "base/time/WallClock.h"
#include "engine/frame/FrameLoop.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

void StartPhoneClock(bool isNextDay)
{
	constexpr std::string_view Key = "PhoneClock";
	constexpr int Minute = 60 * 60; // in frames
	const Duration evening = Duration::FromHours(18);
	const DateTime first = DateTime(2025, 3, 1, DateTimeKind::Universal) + evening;
	const DateTime last = Preferences::Current().Plain.GetDateTime(Key, first);
	// Date() drops the time of day, so after 21:10 comes 18:00 of the next day.
	const DateTime start = isNextDay ? last.Date() + Duration::FromDays(1) + evening : last;

	FrameLoop::Current().Time().SetRealTime(0);
	WallClock::Current().SetOffset({});
	WallClock::Current().SetUtcNow(start);
	FrameLoop::Current().Add(FramePhase::Input, [=] {
		const Clock& time = FrameLoop::Current().Time();
		WallClock::Current().SetUtcNow(start + Duration::FromSeconds(time.UnscaledTime()));
		// What passes after the last store is lost to the next run.
		if (time.FrameCount() % Minute == 0)
			Preferences::Current().Plain.SetDateTime(Key, DateTime::UtcNow());
	});
}

} // namespace rooftop

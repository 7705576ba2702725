#pragma once

namespace rooftop {

// The clock of the phone on which he plays runs with the frames. It goes on from where it stood in his last run, or the next
// evening, whatever day it is outside: so a run can be repeated at any time.
void StartPhoneClock(bool isNextDay);

} // namespace rooftop

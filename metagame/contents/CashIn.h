#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

// How much money the content is; 0 if it is something else, or null.
int CashIn(const IContent* content);
int CashIn(const Contents& contents);

} // namespace rooftop

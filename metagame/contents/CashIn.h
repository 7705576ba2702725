#pragma once

namespace rooftop {

struct IContent;

// How much money it is; 0 if it is something else, or nothing.
int CashIn(const IContent* content);

} // namespace rooftop

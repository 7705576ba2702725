#pragma once

namespace rooftop {

struct IContent;

// How much money the content is; 0 if it is something else, or null.
int CashIn(const IContent* content);

} // namespace rooftop

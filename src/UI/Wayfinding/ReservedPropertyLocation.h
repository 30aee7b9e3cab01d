#pragma once

#include <memory>

class RZCompletedResvana;
class UIViewController;

// Asks on which map the user wants to see the property, and opens that.
void showReservedPropertyLocation(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana);

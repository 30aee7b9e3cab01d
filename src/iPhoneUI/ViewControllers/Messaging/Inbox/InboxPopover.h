#pragma once

#include <memory>

class UIView;
class UIViewController;

// Shows the inbox in a popover that points at the source. Returns false if it can't be presented.
bool presentInbox(UIViewController &from, const std::shared_ptr<UIView> &source);

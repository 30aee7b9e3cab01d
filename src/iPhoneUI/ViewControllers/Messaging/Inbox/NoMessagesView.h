#pragma once

#include <memory>

class UIView;

// Greets the user where there are no threads to list.
std::shared_ptr<UIView> makeNoMessagesView();

#pragma once

#include <functional>
#include <memory>

class Error;
class UIView;

// The footer of a table whose content couldn't be loaded: says why, and offers to try again.
std::shared_ptr<UIView> problemFooter(const Error &error, std::function<void()> retry);

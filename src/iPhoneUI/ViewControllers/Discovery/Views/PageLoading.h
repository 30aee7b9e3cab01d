#pragma once

#include "Core/Support/LoadingToken.h"

#include <functional>
#include <memory>

class Error;
class UIView;
class UIViewController;

// The loading sheet of a page without content. Cancelling it closes the page.
LoadingToken showPageLoading(UIViewController &page);

// The footer of a table whose content couldn't be loaded: says why, and offers to try again.
std::shared_ptr<UIView> problemFooter(const Error &error, std::function<void()> retry);

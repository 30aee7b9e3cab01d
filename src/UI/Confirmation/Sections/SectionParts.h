#pragma once

#include "Platform/Views/UIStackView.h"
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"
#include "UI/DesignSystem/ResvanaFonts.h"

class UIButton;
class URLImageView;

inline const QColor sectionBorderColor(194, 194, 194);
inline constexpr UIEdgeInsets sectionMargins{13, 20, 13, 18};

// An action that calls the delegate if it still exists.
std::function<void()> sectionAction(const Weak<ResvanaConfirmationActionDelegate> &delegate,
                                    void (ResvanaConfirmationActionDelegate::*operation)());

// Blue and outlined.
std::shared_ptr<UIButton> sectionButton(const QString &title);
// The content takes the width that the buttons at the end of the row leave.
std::shared_ptr<UIView> sectionRowWithButtons(const std::shared_ptr<UIView> &content,
                                              const std::shared_ptr<UIView> &buttons, UIStackViewAlignment alignment);
// Blue text after an icon.
std::shared_ptr<UIButton> sectionLink(const QString &glyph, const QString &title);
// A square photo with rounded corners, or a placeholder without a URL.
std::shared_ptr<URLImageView> sectionPhoto(const QUrl &url, double side);
// A caption above a value that can be copied.
std::shared_ptr<UIView> sectionReference(const QString &title, const std::shared_ptr<UILabel> &value);

#pragma once

#include "Platform/Views/UIViewController.h"
#include "Platform/Web/UIWebViewDelegate.h"

class Hotel;
class UIButton;

// One text about a property or a room, in three sizes. Set the content before each appearance; a new text is also shown
// at once.
class HotelInfoViewController : public UIViewController, public UIWebViewDelegate
{
public:
    HotelInfoViewController();

    // HTML; pass plain text through htmlFromText().
    void setText(const QString &html);
    void setHotel(std::shared_ptr<Hotel> hotel) { hotel_ = std::move(hotel); }
    // Puts the property's name and photo above the text.
    void setHotelInfoMode(bool showsHotel) { hotelInfoMode_ = showsHotel; }
    // Offers the room list, if the property of the current stay has rooms.
    void setShowCTA(bool shows) { showCTA_ = shows; }
    void setSupportsLandscape(bool supports) { supportsLandscape_ = supports; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void textSizeDidChange() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override;

    bool webViewShouldStartLoad(UIWebView &, const URLRequest &, UIWebViewNavigationType type) override
    {
        return type == UIWebViewNavigationType::Other;
    }

private:
    void loadHTML();
    void toggleFont();
    void actionBook();

    QString text_;
    std::shared_ptr<Hotel> hotel_;
    size_t fontSize_ = 0; // a step
    bool hotelInfoMode_ = false, showCTA_ = false, supportsLandscape_ = false;
    std::shared_ptr<UIWebView> contentView_;
    std::shared_ptr<UIView> footerView_;
};

#pragma once

#include "Core/Images/URLImage.h"
#include "Platform/Text/AttributedString.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class UIImageView;
class UILabel;
struct RZGuideLocation;

// The photo of a place, with its name and a line about it at the bottom. Layouts read "header" and "location".
class RZGuideLocationDetailHeaderImageTableViewHeader : public SSVContainerView
{
public:
    RZGuideLocationDetailHeaderImageTableViewHeader(const RZGuideLocation &location, const AttributedString &subtitle);
    const Fields &fields() const override;

    // Scaled to fill the size. A symbol is shown until the photo has loaded.
    void loadPhoto(const QUrl &url, const QSizeF &size);

    // What screen readers say in place of the line, which contains symbols.
    void setSpokenSubtitle(const QString &text);
    // What a tap on the photo does, for accessibility.
    void setPhotoAction(const QString &name);

    // Contains the texts.
    UIView &bottomBackground() const { return *bottomBackground_; }
    // At the end of the texts' lines.
    void addButton(const std::shared_ptr<UIView> &button);

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void drawGradients();

    std::shared_ptr<UIImageView> headerImage_;
    std::shared_ptr<UIView> bottomBackground_;
    std::shared_ptr<UILabel> locationNameLabel_, locationTypeLabel_;
    std::shared_ptr<URLImage> photo_;
};

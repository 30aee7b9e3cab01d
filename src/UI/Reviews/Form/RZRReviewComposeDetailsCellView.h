#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class UIImageView;
class UILabel;
class UITextField;

// A row with an icon and a value. The value of an option is chosen after a tap; a selectable row is one of several
// choices itself.
class RZRReviewComposeDetailsCellView : public PressableControl
{
public:
    enum class Type { Option, TextField, Selectable };
    enum class IconPlace { Leading, Center }; // in its column

    RZRReviewComposeDetailsCellView(Type type, QChar glyph, const QString &placeholder,
                                    IconPlace iconPlace = IconPlace::Leading);

    // An empty value shows the placeholder.
    void setValue(const QString &value);
    // Marks a value that is missing.
    void setShowsAlertIcon(bool shows);
    // Replaces the icon, unless it is null.
    void setImage(const UIImage &image);
    void setShowsBottomSeparator(bool shows) { underlineView_->setHidden(!shows); }

    // Null unless the value is typed.
    const std::shared_ptr<UITextField> &textField() const { return textField_; }
    // Starts where the text does. The owner can align it with other rows.
    UIView &guideView() const { return *underlineView_; }

    void setSelected(bool selected) override;

protected:
    bool isElementByDefault() const override { return !textField_; }
    QString defaultAccessibilityLabel() const override;
    void stateChanged() override;

private:
    void makeTextField();
    void addConstraints(IconPlace iconPlace);
    void showTitle();

    const QString placeholder_;
    QString value_;
    const std::shared_ptr<UILabel> iconLabel_, titleLabel_, checkMark_;
    const std::shared_ptr<UIImageView> imageView_, disclosureIndicatorView_;
    const std::shared_ptr<UIView> alertIconView_, underlineView_ = std::make_shared<UIView>();
    std::shared_ptr<UITextField> textField_;
};

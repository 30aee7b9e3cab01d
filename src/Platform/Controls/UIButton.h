#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/StateValues.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Text/AttributedString.h"

class UIImageView;
class UILabel;

// A system button tints its title and image; a custom button doesn't.
enum class UIButtonType { Custom, System, DetailDisclosure };
enum class UIControlContentHorizontalAlignment { Center, Left, Right };

// A button with a title, an image and a background image for each state.
class UIButton : public PressableControl
{
public:
    explicit UIButton(UIButtonType type = UIButtonType::Custom);
    explicit UIButton(const QRectF &frame);

    // An empty value falls back to the normal state's.
    virtual void setTitle(const QString &title, unsigned state = StateNormal) { set(titles_, title, state); }
    QString title(unsigned state = StateNormal) const { return titles_[state]; }
    // Takes precedence over the plain title.
    virtual void setAttributedTitle(const AttributedString &title, unsigned state = StateNormal)
    {
        set(attributedTitles_, title, state);
    }
    AttributedString attributedTitle(unsigned state = StateNormal) const { return attributedTitles_[state]; }
    virtual void setTitleColor(const QColor &color, unsigned state = StateNormal) { set(titleColors_, color, state); }
    QColor titleColor(unsigned state = StateNormal) const;
    virtual void setImage(const UIImage &image, unsigned state = StateNormal) { set(images_, image, state); }
    UIImage image(unsigned state = StateNormal) const { return images_[state]; }
    virtual void setBackgroundImage(const UIImage &image, unsigned state = StateNormal)
    {
        set(backgroundImages_, image, state);
    }
    UIImage backgroundImage(unsigned state = StateNormal) const { return backgroundImages_[state]; }
    QString currentTitle() const;

    // Set the font and line properties here; the rest comes from the per-state values.
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }

    void setContentEdgeInsets(const UIEdgeInsets &insets);
    // These two move the title and the image without changing the intrinsic size.
    const UIEdgeInsets &titleEdgeInsets() const { return titleEdgeInsets_; }
    void setTitleEdgeInsets(const UIEdgeInsets &insets);
    void setImageEdgeInsets(const UIEdgeInsets &insets);
    void setContentHorizontalAlignment(UIControlContentHorizontalAlignment alignment);

    virtual QRectF contentRectForBounds(const QRectF &bounds) const { return inset(bounds, contentEdgeInsets_); }
    virtual QRectF titleRectForContentRect(const QRectF &contentRect) const;
    virtual QRectF imageRectForContentRect(const QRectF &contentRect) const;

    QSizeF intrinsicContentSize() const override;
    std::optional<double> intrinsicHeightForWidth(double width) const override;
    std::optional<double> firstBaselineFromTop() const override;
    double lastBaselineFromBottom() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;
    bool pointInside(const QPointF &point, const UIEvent *event) const override;
    void tintColorDidChange() override { show(); }

protected:
    void subviewContentSizeChanged() override { invalidateIntrinsicContentSize(); }
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override { return currentTitle(); }

private:
    template <class T>
    void set(StateValues<T> &values, const T &value, unsigned state)
    {
        values.set(value, state);
        show();
    }
    void show();
    UIImage inState(const StateValues<UIImage> &images) const;
    QSizeF titleSize(double room) const;
    double spaceAboveTitle() const;
    // The frame of the title or the image, given the width of the other.
    QRectF place(const QSizeF &part, double otherWidth, bool comesFirst, const QRectF &area) const;

    const UIButtonType type_;
    std::shared_ptr<UIImageView> backgroundView_, imageView_;
    std::shared_ptr<UILabel> titleLabel_;
    StateValues<QString> titles_;
    StateValues<AttributedString> attributedTitles_;
    StateValues<QColor> titleColors_;
    StateValues<UIImage> images_, backgroundImages_;
    UIEdgeInsets contentEdgeInsets_, titleEdgeInsets_, imageEdgeInsets_;
    UIControlContentHorizontalAlignment alignment_ = UIControlContentHorizontalAlignment::Center;
    bool wasHighlighted_ = false;
};

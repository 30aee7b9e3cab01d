/*
 * Builds one row of a form: a round icon column, then a text field or a title label, and for rows
 * without a field a group of trailing accessories. The constructor creates the subviews, uses the
 * type to decide which of them take part, and lays them out once. After that the setters change
 * text, visibility and colours, while the constraints stay as they are. The title is worked out
 * again from the stored value, the placeholder and the alert icon's visibility whenever one of the
 * last two setters involved changes them.
 */
#include "UI/Reviews/Form/RZRReviewComposeDetailsCellView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/Reviews/Controls/RZRAlertIconView.h"
#include "UI/Reviews/Controls/ReviewImages.h"

static constexpr double iconColumnWidth = 32;

RZRReviewComposeDetailsCellView::RZRReviewComposeDetailsCellView(Type type, QChar glyph, const QString &placeholder,
                                                                 IconPlace iconPlace)
    : placeholder_(placeholder),
      iconLabel_(labelWithCustomFont(resvanaFontWithSize(22), glyph, resvanaOrangeColor02())),
      titleLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0)),
      checkMark_(labelWithCustomFont(resvanaFontWithSize(14), IconGlyph::tick, resvanaBrightBlueColor())),
      imageView_(std::make_shared<UIImageView>()),
      disclosureIndicatorView_(std::make_shared<UIImageView>(disclosureIndicatorImage())),
      alertIconView_(std::make_shared<RZRAlertIconView>())
{
    setBackgroundColor(Qt::white);
    underlineView_->setBackgroundColor(resvanaGrayColor04());
    imageView_->setClipsToBounds(true);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // Half of 32 gives a radius of 16. The constraints fix both sides of the image at 32, so it is
    // clipped to a circle.
    imageView_->layer()->setCornerRadius(iconColumnWidth / 2);
    // The row itself is the accessibility element and takes its label from this text, which would
    // otherwise be exposed twice.
    titleLabel_->setIsAccessibilityElement(false);
    // A long title gives up width before the accessories do.
    titleLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultLow,
                                                         UILayoutConstraintAxis::Horizontal);
    // Has to come before addConstraints(), which picks the layout by whether the field exists.
    if (type == Type::TextField)
        makeTextField();

    disclosureIndicatorView_->setHidden(type != Type::Option);
    checkMark_->setHidden(true);
    // Has to come before showTitle(), which reads this flag and would otherwise colour the title
    // red.
    alertIconView_->setHidden(true);
    addConstraints(iconPlace);
    showTitle();
}

void RZRReviewComposeDetailsCellView::makeTextField()
{
    textField_ = std::make_shared<UITextField>();
    textField_->setFont(resvanaSubtitle());
    textField_->setTextColor(resvanaGrayColor01());
    textField_->setAttributedPlaceholder({placeholder_, {.color = resvanaGrayColor02()}});
    // A tap beside the field, such as on the icon, also starts typing.
    onTap([this] { textField_->becomeFirstResponder(); });
}

void RZRReviewComposeDetailsCellView::addConstraints(IconPlace iconPlace)
{
    using namespace ReviewSpacing;
    const bool isCentered = iconPlace == IconPlace::Center;
    // In a text field row the title label stays out of the view hierarchy, though showTitle()
    // still updates it.
    const std::shared_ptr<UIView> text = textField_ ? std::shared_ptr<UIView>(textField_) : titleLabel_;
    addConstrainedSubviews(*this, {iconLabel_, imageView_, text, underlineView_});
    // The weak leading constraint pulls the text left until it meets the required minimum beside
    // the icon column. An owner can still push it further right through guideView(), because the
    // underline starts where the text does. A centred icon adds a medium gap after the column; a
    // leading one lets the text start right at the column's end.
    activate({
        imageView_->leading() == leading() + medium,
        imageView_->width() == iconColumnWidth,
        imageView_->height() == iconColumnWidth,
        imageView_->centerY() == centerY(),
        iconLabel_->centerY() == centerY(),
        isCentered ? iconLabel_->centerX() == imageView_->centerX() : iconLabel_->leading() == imageView_->leading(),
        text->leading() >= imageView_->trailing() + (isCentered ? medium : 0),
        (text->leading() == leading()).withPriority(UILayoutPriorityDefaultLow),
        text->top() == top() + medium,
        text->bottom() == underlineView_->top() - medium,
        underlineView_->leading() == text->leading(),
        underlineView_->trailing() == trailing(),
        underlineView_->bottom() == bottom(),
        underlineView_->height() == 0.5,
    });
    // A field stretches to the margin, and its row gets no accessories.
    if (textField_) {
        activate({text->trailing() == trailing() - medium});
        return;
    }
    const auto accessories =
        rowOf({alertIconView_, disclosureIndicatorView_, checkMark_}, small, UIStackViewAlignment::Center);
    // Lets taps on the accessories reach the row.
    accessories->setUserInteractionEnabled(false);
    addConstrainedSubviews(*this, {accessories});
    activate({text->trailing() <= accessories->leading() - medium, accessories->trailing() == trailing() - medium,
              accessories->centerY() == centerY()});
}

void RZRReviewComposeDetailsCellView::setValue(const QString &value)
{
    // Text typed by the user is not copied back here, so it has to be read from textField().
    value_ = value;
    if (textField_)
        textField_->setText(value);
    showTitle();
}

void RZRReviewComposeDetailsCellView::setShowsAlertIcon(bool shows)
{
    alertIconView_->setHidden(!shows);
    showTitle();
}

void RZRReviewComposeDetailsCellView::showTitle()
{
    // The alert colour wins over the other two. An empty value shows the placeholder in red with
    // the alert icon and in the lighter placeholder gray without it.
    const bool isMissing = value_.isEmpty();
    titleLabel_->setText(isMissing ? placeholder_ : value_);
    titleLabel_->setTextColor(!alertIconView_->isHidden() ? resvanaRedColor()
                                  : isMissing             ? resvanaGrayColor02()
                                                          : resvanaGrayColor01());
}

void RZRReviewComposeDetailsCellView::setImage(const UIImage &image)
{
    imageView_->setImage(image);
    // The glyph gives way to a real image, and a null image brings it back.
    iconLabel_->setHidden(!image.isNull());
}

void RZRReviewComposeDetailsCellView::setSelected(bool selected)
{
    PressableControl::setSelected(selected);
    checkMark_->setHidden(!selected);
}

void RZRReviewComposeDetailsCellView::stateChanged()
{
    // A row with a text field stays white while it is pressed.
    setBackgroundColor(isHighlighted() && !textField_ ? resvanaGrayColor05() : QColor(Qt::white));
}

QString RZRReviewComposeDetailsCellView::defaultAccessibilityLabel() const
{
    // An empty row is announced by its placeholder.
    return titleLabel_->text();
}

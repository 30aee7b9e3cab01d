/*
 * Lays out a form row by frames. Measuring and placing share arrange, so the height a row asks for
 * matches the layout it gets. Space is handed out from the trailing edge inwards, and the rest
 * goes either to a text field or to the image and texts. The custom and accessory views come from
 * outside and may be claimed by another cell, so replaceSubview checks where a view is before it
 * removes it.
 */
#include "UI/ReservationForm/Cells/DetailsTableCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

static constexpr double detailsMargin = 15, detailsSpacing = 10;

DetailsTableCell::DetailsTableCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      titleLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      descriptionLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      customImageView_(std::make_shared<UIImageView>()),
      btnSmokingInfo_(std::make_shared<UIButton>(UIButtonType::DetailDisclosure))
{
    setBackgroundColor(Qt::white);
    descriptionLabel_->setHidden(true);
    customImageView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    btnSmokingInfo_->setHidden(true);
    setAccessibilityText(*btnSmokingInfo_, "smoking_message_title");
    btnSmokingInfo_->onTap([] {
        showMessage(translatedStringForTag("smoking_message"), translatedStringForTag("smoking_message_title"));
    });
    contentView()->addSubview(customImageView_);
    contentView()->addSubview(titleLabel_);
    contentView()->addSubview(descriptionLabel_);
    contentView()->addSubview(btnSmokingInfo_);
}

void DetailsTableCell::setCustomContentView(const std::shared_ptr<UIView> &view)
{
    replaceSubview(customContentView_, view);
    // This must follow the replacement, because textField looks at the new content view. The title
    // comes back when something other than a text field is set.
    titleLabel_->setHidden(textField());
}

void DetailsTableCell::setRightAccessoryView(const std::shared_ptr<UIView> &view)
{
    replaceSubview(rightAccessoryView_, view);
}

// A field's control may have moved to another cell in the meantime.
void DetailsTableCell::replaceSubview(std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &view)
{
    // If another cell has added the view since, removing it here would pull it out of that cell.
    if (present && present != view && present->superview() == contentView().get())
        present->removeFromSuperview();
    present = view;
    // Setting the same view again takes it back if it has moved elsewhere; otherwise it just asks
    // for a layout.
    if (view && view->superview() != contentView().get())
        contentView()->addSubview(view);
    setNeedsLayout();
}

void DetailsTableCell::setStyle(DetailsTableCellStyle style)
{
    setBackgroundColor(style == DetailsTableCellStyle::Invalid ? resvanaRedColor04() : QColor(Qt::white));
}

UIView *DetailsTableCell::textField() const
{
    // The cast gives null both for no content view and for one of another kind.
    return dynamic_cast<UITextField *>(customContentView_.get());
}

// From the trailing edge inwards.
std::vector<UIView *> DetailsTableCell::trailingViews() const
{
    std::vector<UIView *> views{rightAccessoryView_.get(), customContentView_.get(), btnSmokingInfo_.get()};
    // A text field is left out because it fills the space that remains instead of taking its own
    // width from the edge.
    std::erase_if(views, [this](const UIView *view) { return !view || view->isHidden() || view == textField(); });
    return views;
}

double DetailsTableCell::heightForWidth(double width) const
{
    constexpr double accessoryWidth = 48;
    const bool hasAccessory = accessoryType() != UITableViewCellAccessoryType::None;
    // The accessory narrows the content view, so its 48 are taken off by hand while measuring: a
    // row of 320 measures its content at 272. Placing reads the real width of the content view
    // instead.
    return arrange({*contentView(), hasAccessory ? width - accessoryWidth : width, FrameLayout::Purpose::Measure});
}

void DetailsTableCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    arrange({*contentView(), contentView()->bounds().width(), FrameLayout::Purpose::Place});
}

// Returns the height the row needs. The present height of the bounds goes into positions but not
// into the result, so a cell can be measured before it has its final size.
double DetailsTableCell::arrange(const FrameLayout &layout) const
{
    // This is the right limit of the free space. At width 320 it starts at 305; a switch 51 wide
    // is placed at 254 and the limit moves to 244, which gives the texts a trailing margin of 76.
    double end = layout.width() - detailsMargin;
    for (UIView *view : trailingViews()) {
        end -= FrameLayout::fittingSize(*view).width();
        layout.placeCentered(*view, end, bounds().height() / 2);
        end -= detailsSpacing;
    }
    if (!textField())
        return arrangeTexts(layout, layout.width() - end);
    // The placeholder floats into the space above the field.
    const double line = std::ceil(resvanaSubtitle().lineHeight());
    // The third number is a width, so the field ends 5 beyond the limit. At width 320 without
    // trailing views it runs from 10 to 310. With a line of 18 it covers 24 to 46, and the row is
    // 54 high.
    const QRectF field(detailsSpacing, line + 6, end - detailsSpacing / 2, line + 4);
    layout.place(*textField(), field);
    return field.bottom() + 8;
}

double DetailsTableCell::arrangeTexts(const FrameLayout &layout, double trailingMargin) const
{
    const QRectF image(detailsMargin, (bounds().height() - 28) / 2, 44, 28);
    layout.place(*customImageView_, image);
    // With an image the texts start at 15 + 44 + 10 = 69, without one at 15.
    const double leadingMargin = customImageView_->image().isNull() ? detailsMargin : image.right() + detailsSpacing;
    const auto stackTexts = [&](const FrameLayout &run, double top) {
        const double titleBottom = run.stack(*titleLabel_, top, 0, leadingMargin, trailingMargin);
        return run.stack(*descriptionLabel_, titleBottom, 4, leadingMargin, trailingMargin);
    };
    // The texts are stacked twice: first from 0 to learn their height, then from the top that
    // centres them. In a row 60 high, texts of 20 start at 20.
    const double textHeight = stackTexts({*contentView(), layout.width(), FrameLayout::Purpose::Measure}, 0);
    stackTexts(layout, std::round((bounds().height() - textHeight) / 2));
    const bool hasControl = customContentView_ || !customImageView_->image().isNull();
    // Texts of 20 give 44, or 50 beside a control or image; texts of 40 give 64 either way.
    return std::max(textHeight + 24, hasControl ? 50.0 : 44.0);
}

// A control that takes touches is an element of its own.
bool DetailsTableCell::isElementByDefault() const
{
    return !customContentView_ || !customContentView_->isUserInteractionEnabled();
}

QString DetailsTableCell::defaultAccessibilityLabel() const
{
    // When the control is the element, the cell gives no label of its own.
    return isElementByDefault() ? titleLabel_->text() : QString();
}

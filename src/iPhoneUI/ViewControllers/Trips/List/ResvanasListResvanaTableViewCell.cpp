/*
 * Shows a reservation's page as a card in a table row, with margins at the sides and a shadow
 * below. sizeThatFits and layoutSubviews use the same insets, so the page is laid out at the width
 * and height that it was measured for. Change them together.
 */
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListResvanaTableViewCell.h"

#include "UI/Trips/CardShadow.h"
#include "UI/Trips/Page/ResvanasListResvanaViewController.h"

static constexpr double pageInset = 5, insetToNextRow = 20;

ResvanasListResvanaTableViewCell::ResvanasListResvanaTableViewCell(UITableViewCellStyle style,
                                                                   const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      resvanaController_(std::make_shared<ResvanasListResvanaViewController>()),
      shadowCastingView_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The row isn't one accessibility element, so a screen reader can reach the controls inside
    // the page.
    setIsAccessibilityElement(false);
    shadowCastingView_->setBackgroundColor(Qt::white);
    castCardShadow(*shadowCastingView_);
    // Added before the page, so it lies underneath.
    contentView()->addSubview(shadowCastingView_);
    contentView()->addSubview(resvanaController_->view());
}

void ResvanasListResvanaTableViewCell::setIncludesInsetToNextRow(bool includes)
{
    bottomInset_ = includes ? insetToNextRow : pageInset;
    setNeedsLayout();
}

QSizeF ResvanasListResvanaTableViewCell::sizeThatFits(const QSizeF &size) const
{
    // In a row 375 wide the page is measured at 365. If it needs 400 and another row follows, the
    // row is 420 high.
    const QSizeF page = resvanaController_->view()->sizeThatFits({size.width() - 2 * pageInset, 0});
    return {size.width(), page.height() + bottomInset_};
}

void ResvanasListResvanaTableViewCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const QRectF page = contentView()->bounds().adjusted(pageInset, 0, -pageInset, -bottomInset_);
    resvanaController_->view()->setFrame(page);
    // Covers the page's last point: for a page that ends at 400, the strip goes from 399 to 400.
    shadowCastingView_->setFrame({page.left(), page.bottom() - 1, page.width(), 1});
}

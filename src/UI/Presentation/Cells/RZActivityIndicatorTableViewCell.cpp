/*
 * Centres a grey spinner in the content view and turns off the selection style, since the row
 * isn't there to be chosen.
 */
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"

RZActivityIndicatorTableViewCell::RZActivityIndicatorTableViewCell(UITableViewCellStyle style,
                                                                   const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      activityIndicatorView_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // Constraints derived from the spinner's frame would otherwise compete with the centring ones.
    activityIndicatorView_->setTranslatesAutoresizingMaskIntoConstraints(false);
    // Comes before the activation, which needs both views in one hierarchy.
    contentView()->addSubview(activityIndicatorView_);
    activate({
        activityIndicatorView_->centerX() == contentView()->centerX(),
        activityIndicatorView_->centerY() == contentView()->centerY(),
    });
}

/*
 * Builds an action sheet that is its own delegate, so the dismissal comes back to it and goes on
 * to one optional callback.
 */
#include "UI/Presentation/Alerts/RKActionSheet.h"

RKActionSheet::RKActionSheet(const QString &title, const QString &cancelButtonTitle,
                             const QString &destructiveButtonTitle, const QStringList &otherButtonTitles,
                             ClickAction onClicked)
    : UIActionSheet(title), didClickAction_(std::move(onClicked))
{
    setDelegate(this);
    // Indices follow this order: with a destructive button and two others, cancel gets 3.
    if (!destructiveButtonTitle.isEmpty())
        setDestructiveButtonIndex(addButtonWithTitle(destructiveButtonTitle));
    for (const QString &other : otherButtonTitles)
        addButtonWithTitle(other);
    if (!cancelButtonTitle.isEmpty())
        setCancelButtonIndex(addButtonWithTitle(cancelButtonTitle));
}

void RKActionSheet::actionSheetDidDismiss(UIActionSheet &, int index)
{
    if (didClickAction_)
        didClickAction_(*this, index);
}

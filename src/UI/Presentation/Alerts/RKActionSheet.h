#pragma once

#include "Platform/Containers/Alerts/UIActionSheet.h"

#include <QStringList>

// An action sheet with the destructive button first and the cancel button last; each is omitted if it has no title.
class RKActionSheet : public UIActionSheet, public UIActionSheetDelegate
{
public:
    using ClickAction = std::function<void(RKActionSheet &sheet, int index)>;

    // `onClicked` runs after dismissal.
    RKActionSheet(const QString &title, const QString &cancelButtonTitle, const QString &destructiveButtonTitle,
                  const QStringList &otherButtonTitles, ClickAction onClicked);

    void actionSheetDidDismiss(UIActionSheet &sheet, int index) override;

private:
    const ClickAction didClickAction_;
};

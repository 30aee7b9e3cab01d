#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "Support/FrameTimes.h"

#include <QCoreApplication>

// Scrolls back and forth, by the same distance in each frame.
inline void measureScrolling(benchmark::State &state, UIScrollView &list, double distance,
                             const std::function<void()> &paint)
{
    FrameTimes frames;
    for (auto _ : state) {
        const QPointF offset = list.contentOffset() + QPointF(0, distance);
        if (list.clamped(offset) != offset)
            distance = -distance;
        frames.measure([&] {
            list.setContentOffset(list.clamped(offset));
            paint();
        });
        // Some servers run on this thread too, so their work stays out of the frame.
        QCoreApplication::processEvents();
    }
    frames.report(state);
}

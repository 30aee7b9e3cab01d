/*
 * Lists the choices for how a presented controller covers its presenter and appears.
 */
#pragma once

enum class UIModalPresentationStyle {
    FullScreen,
    PageSheet,
    FormSheet,
    CurrentContext,
    Custom,
    OverFullScreen,
    OverCurrentContext,
    Popover,
    None
};

enum class UIModalTransitionStyle { CoverVertical, CrossDissolve };
